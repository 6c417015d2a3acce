/**
 * Who may import whom: common, localisation <- platform <- api <- store <- utils <- ui <- features
 * <- the scene registry. Each layer names what it must not reach.
 */
const CORE = '^App/core/';
/** An area may import only from those before it. */
const AREAS = [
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
const anyOf = (areas) => `^App/(${areas.join('|')})/`;
const FEATURES = anyOf(AREAS);
const notTest = '\\.test\\.tsx?$';

function forbid(name, from, to, extra = {}) {
  return {
    name,
    severity: 'error',
    from: { path: from, pathNot: notTest },
    to: { path: to, ...extra },
  };
}

module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    forbid('common-is-a-leaf', CORE + 'common/', '^App/', {
      pathNot: CORE + 'common/',
      dependencyTypesNot: ['type-only'],
    }),
    forbid('platform-below-api', CORE + 'platform/', '^App/(core/(api|store|utils)|ui|shell)/', {
      dependencyTypesNot: ['type-only'],
    }),
    forbid('api-below-store', CORE + 'api/', '^App/(core/(store|utils)|ui|shell)/', {
      dependencyTypesNot: ['type-only'],
    }),
    forbid('core-below-ui', CORE, '^App/(ui|shell)/', { dependencyTypesNot: ['type-only'] }),
    forbid('core-knows-no-feature', '^App/(core|localisation|ui)/', FEATURES, {
      dependencyTypesNot: ['type-only'],
    }),
    forbid('ui-below-shell', '^App/ui/', '^App/shell/', {
      pathNot: '^App/shell/routes/',
      dependencyTypesNot: ['type-only'],
    }),
    // Screens build on shell/{screen,bars,menu,routes}; the rest of the shell assembles the app.
    forbid('features-do-not-assemble', FEATURES, '^App/shell/(start|tabs|links|stack)/', {
      dependencyTypesNot: ['type-only'],
    }),
    ...AREAS.slice(0, -1).map((area, index) =>
      forbid('areas-import-one-way', anyOf([area]), anyOf(AREAS.slice(index + 1))),
    ),
    {
      name: 'screens-open-each-other-by-name',
      severity: 'error',
      from: { path: '^App/', pathNot: ['^App/shell/stack/sceneRegistry', notTest] },
      to: { path: 'Screen\\.tsx$', pathNot: '^App/shell/screen/Screen\\.tsx$' },
    },
    forbid('app-knows-no-marketplace', '^App/', '^marketplace/'),
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.(png|jpg|json|wav|mp3|ttf)$' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.jsx', '.web.ts', '.web.tsx'] },
  },
};
