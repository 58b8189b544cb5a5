// The floors of the house, from the bottom. Each knows only those beneath it.
const floors = ['platform', 'core', 'design', 'media', 'features', 'shell'];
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
