/**
 * Makes the app's font files from the free faces in node_modules: whole files for Android and
 * iOS, the Latin part for the browser, whose page (public/index.html) names them. Run it when a
 * face or a weight changes.
 *
 *   node scripts/make-fonts.mjs
 */
import { copyFile, mkdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);
const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');
const fonts = path.join(root, 'App/res/fonts');
const web = path.join(root, 'public/fonts');

/** Lato may only be passed on unchanged under its name, so its files are copied whole. */
const WHOLE = {
  'Lato-Regular.ttf': '@expo-google-fonts/lato/400Regular/Lato_400Regular.ttf',
  'Lato-Italic.ttf': '@expo-google-fonts/lato/400Regular_Italic/Lato_400Regular_Italic.ttf',
  'Lato-Black.ttf': '@expo-google-fonts/lato/900Black/Lato_900Black.ttf',
  'Lato-BlackItalic.ttf': '@expo-google-fonts/lato/900Black_Italic/Lato_900Black_Italic.ttf',
};

const LATIN = {
  'Gelasio-Regular.ttf': 'gelasio/files/gelasio-latin-400-normal.woff2',
  'Gelasio-Bold.ttf': 'gelasio/files/gelasio-latin-700-normal.woff2',
  'Inter-Medium.ttf': 'inter/files/inter-latin-500-normal.woff2',
  'Allura-Regular.ttf': 'allura/files/allura-latin-400-normal.woff2',
  'OldStandard-Regular.ttf': 'old-standard-tt/files/old-standard-tt-latin-400-normal.woff2',
};

const WEB = [
  'lato/files/lato-latin-400-normal.woff2',
  'lato/files/lato-latin-900-normal.woff2',
  ...Object.values(LATIN),
];

const findFace = (file) => require.resolve(`@fontsource/${file}`);

await mkdir(fonts, { recursive: true });
await mkdir(web, { recursive: true });

for (const [name, file] of Object.entries(WHOLE)) {
  await copyFile(require.resolve(file), path.join(fonts, name));
}

const letters = Array.from({ length: 0x24f - 0x20 }, (_, i) => String.fromCodePoint(i + 0x20)).join(
  '',
);
const signs = '–—‘’‚“”„•…‹›€™−×';
for (const [name, file] of Object.entries(LATIN)) {
  const font = await subsetFont(await readFile(findFace(file)), letters + signs, {
    targetFormat: 'sfnt',
  });
  await writeFile(path.join(fonts, name), font);
}

for (const file of WEB) {
  const name = path.basename(file).replace('-latin', '').replace('-normal', '');
  await copyFile(findFace(file), path.join(web, name));
}
await copyFile(path.join(fonts, 'OFL.txt'), path.join(web, 'OFL.txt'));
