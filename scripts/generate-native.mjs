// Proves that the native projects can be generated from the app's configuration. They are made in
// a folder of their own, since generating them in place would also rewrite package.json.
import { cpSync, existsSync, mkdirSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './lib/run.mjs';

const folder = join(root, 'dist', 'native-projects');
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
for (const name of ['package.json', 'app.config.ts', 'index.js', 'tsconfig.json', 'App/res']) {
  cpSync(join(root, name), join(folder, name), { recursive: true });
}
symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'), 'dir');

const { code, output } = await run('expo', ['prebuild', '--no-install', '--platform', 'all'], {
  cwd: folder,
});
const isComplete = ['android/app/build.gradle', 'ios/Podfile'].every((file) =>
  existsSync(join(folder, file)),
);
rmSync(folder, { recursive: true, force: true });
if (code !== 0 || !isComplete) {
  console.error(output);
  process.exit(1);
}
