// Makes what a release is built from: the native projects in android/ and ios/, and in
// dist/release the browser's app and the update for installed apps. Each has the notices that the
// licences of others ask for.
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { installPackages } from './lib/install.mjs';
import { root, run } from './lib/run.mjs';
import { refuseExampleSettings, services, settings } from './lib/settings.js';

function fail(message) {
  console.error(message);
  process.exit(1);
}

const NOTICES = 'licences.txt';
const noticesFile = join(root, 'dist', NOTICES);

async function runExpo(...args) {
  const env = { RELEASE: '1', NOTICES_FILE: noticesFile };
  const { code, output } = await run('expo', args, { env });
  if (code !== 0) {
    fail(output);
  }
}

function copyNotices(...folder) {
  const file = join(root, ...folder, NOTICES);
  mkdirSync(dirname(file), { recursive: true });
  copyFileSync(noticesFile, file);
}

/** Xcode takes along only the files that its project names. */
async function addNoticesToXcode() {
  const { IOSConfig } = (await import('expo/config-plugins.js')).default;
  const { addResourceFileToGroup, getPbxproj, getProjectName } = IOSConfig.XcodeUtils;
  const groupName = getProjectName(root);
  const project = getPbxproj(root);
  addResourceFileToGroup({
    filepath: `${groupName}/${NOTICES}`,
    groupName,
    project,
    isBuildFile: true,
  });
  writeFileSync(project.filepath, project.writeSync());
  copyNotices('ios', groupName);
}

try {
  refuseExampleSettings(['prod']);
} catch (error) {
  fail(error.message);
}
installPackages();

// Generating the projects adds commands to package.json.
const packageFile = join(root, 'package.json');
const packageText = readFileSync(packageFile);
process.on('exit', () => writeFileSync(packageFile, packageText));

await runExpo('prebuild', '--clean', '--no-install');
await runExpo('export', '--output-dir', 'dist/release');
copyNotices('dist', 'release');
copyNotices('android', 'app', 'src', 'main', 'assets');
await addNoticesToXcode();

console.log(`Made android/, ios/ and dist/release.
  Outside services:     ${services.join(', ') || 'none'}
  Updates over the air: ${settings.updates?.url || 'off'}`);
