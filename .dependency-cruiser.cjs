const { readdirSync } = require('node:fs');
const { join } = require('node:path');

/**
 * Who may import whom, from the bottom up: each imports from itself and from those before it. What
 * else the shell has assembles the app and may reach everything.
 */
const ORDER = [
  'core/common',
  'localisation',
  'core/platform',
  'core/analytics',
  'core/api',
  'core/store',
  'core/utils',
  'ui',
  'shell/(screen|bars|menu|routes|browser)',
  'catalogue',
  'home',
  'account',
  'product',
  'checkout',
  'orders',
  'consignment',
  'sellback',
  'Games',
  'loyalty',
];
/** A new folder comes last until it gets its place. */
const placed = new Set(ORDER.map((folder) => folder.split('/')[0]));
const folders = [
  ...ORDER,
  ...readdirSync(join(__dirname, 'App')).filter((name) => !placed.has(name)),
].map((folder) => `^App/${folder}/`);
const areas = folders.slice(ORDER.indexOf('catalogue'));

const notTest = '\\.(test|testing)\\.tsx?$';

const forbid = (name, from, to) => ({
  name,
  severity: 'error',
  from: { path: from, pathNot: notTest },
  to,
});

module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    ...folders.map((folder, index) =>
      forbid('imports-run-one-way', folder, {
        path: '^App/',
        pathNot: folders.slice(0, index + 1),
        dependencyTypesNot: ['type-only'],
      }),
    ),
    // An area doesn't know the types of a later one either.
    ...areas
      .slice(0, -1)
      .map((area, index) => forbid('areas-import-one-way', area, { path: areas.slice(index + 1) })),
    {
      name: 'screens-open-each-other-by-name',
      severity: 'error',
      from: { path: '^App/', pathNot: ['^App/shell/stack/sceneRegistry', notTest] },
      to: { path: 'Screen\\.tsx$', pathNot: '^App/shell/screen/Screen\\.tsx$' },
    },
    forbid('app-knows-no-marketplace', '^App/', { path: '^marketplace/' }),
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.(png|jpg|json|wav|mp3|ttf)$' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.jsx', '.web.ts', '.web.tsx'] },
  },
};
