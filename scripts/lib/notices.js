// The licences of most packages ask for their notices in whatever the package ships in.
const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join, resolve } = require('node:path');

const root = resolve(__dirname, '..', '..');

const PACKAGE_FOLDER = /^.*[\\/]node_modules[\\/](?:@[^\\/]+[\\/])?[^\\/]+/;
const LINE = '\n' + '-'.repeat(80) + '\n\n';

/** The app's flags are drawn from it, and no code imports it. */
const shipped = new Set([join(root, 'node_modules', 'flag-icons')]);

const read = (...path) => readFileSync(join(...path), 'utf8').replace(/\r\n/g, '\n');

/** These leave out the licence that they share with another package of their maker. */
const SHARED = [
  [/^(@react-native\/|metro-runtime$)/, 'react-native'],
  [/^expo-/, 'expo'],
];

/** These ship what was built from the work of others, and only name its licences. */
const BUILT_FROM_OTHERS = { 'zxing-wasm': 'qrDecoderNotice.txt' };

function readNotice(name, folder) {
  const files = readdirSync(folder);
  const notices = files.filter((file) => /^(licen[cs]e|copying|notice)/i.test(file));
  if (notices.length > 0) {
    return notices.map((file) => read(folder, file).trim()).join('\n\n');
  }
  const readme = files.find((file) => /^readme/i.test(file));
  const chapter = readme && read(folder, readme).split(/^#+ licen[cs]e$/im)[1];
  if (chapter?.includes('Copyright')) {
    return chapter.trim();
  }
  const owner = SHARED.find(([pattern]) => pattern.test(name))?.[1];
  if (!owner) {
    throw new Error(`${name} ships without a licence text: name its maker's in notices.js.`);
  }
  return readNotice(owner, join(root, 'node_modules', owner));
}

/** One text with every notice once, below the names of the packages that it belongs to. */
function buildNotices() {
  const owners = new Map();
  for (const folder of [...shipped].sort()) {
    const { name, version } = JSON.parse(read(folder, 'package.json'));
    const others = BUILT_FROM_OTHERS[name];
    const notice = readNotice(name, folder) + (others ? '\n\n' + read(__dirname, others) : '');
    owners.set(notice, (owners.get(notice) ?? new Set()).add(`${name} ${version}`));
  }
  return [
    'The app contains the work of others, under these licences.\n',
    ...[...owners].map(([notice, names]) => `${[...names].join('\n')}\n\n${notice}\n`),
    'The typefaces\n\n' + read(root, 'App/res/fonts/OFL.txt'),
  ].join(LINE);
}

/**
 * Wraps the bundler's last step: the file then has the notices of all that was bundled so far, for
 * whichever platforms.
 */
exports.writeNotices = (file, serialize) =>
  Object.assign((entry, polyfills, graph, options) => {
    for (const path of [...polyfills.map((module) => module.path), ...graph.dependencies.keys()]) {
      const folder = PACKAGE_FOLDER.exec(path)?.[0];
      if (folder) {
        shipped.add(folder);
      }
    }
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, buildNotices());
    return serialize(entry, polyfills, graph, options);
  }, serialize);
