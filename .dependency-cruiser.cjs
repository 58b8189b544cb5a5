// The floors of the house, from the bottom. Each knows only those beneath it.
const floors = ['platform', 'core', 'design', 'media', 'features', 'shell'];
// The features, from the top. Each knows only those of the rows beneath it.
const features = [
  ['settings'],
  ['inbox'],
  ['accounts', 'events', 'expenses', 'notes', 'recipes'],
  ['calendar', 'lists'],
  ['folders'],
  ['tools', 'weather'],
];
// What the app asks the server belongs to the core.
const pathTo = (some) => `^src/(${some.join('|').replace('core', 'core|graphql')})/`;

module.exports = {
  forbidden: [
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true } },
    ...floors.slice(0, -1).map((floor, level) => ({
      name: `${floor}-knows-nothing-above`,
      severity: 'error',
      from: { path: pathTo([floor]) },
      to: { path: pathTo(floors.slice(level + 1)) },
    })),
    ...features.flatMap((row, level) =>
      row.map((feature) => ({
        name: `${feature}-knows-only-features-beneath`,
        severity: 'error',
        from: { path: `^src/features/${feature}/` },
        to: {
          path: '^src/features/',
          pathNot: `^src/features/(${[feature, ...features.slice(level + 1).flat()].join('|')})/`,
        },
      })),
    ),
    {
      name: 'within-a-feature-paths-are-relative',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/$1/', dependencyTypes: ['aliased'] },
    },
    {
      name: 'app-and-backend-are-apart',
      severity: 'error',
      from: { path: '^src/', pathNot: ['\\.test\\.tsx?$', '^src/testing/'] },
      to: { path: '^backend/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
  },
};
