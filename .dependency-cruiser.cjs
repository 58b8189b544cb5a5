// Dependencies point one way: platform and plain state at the bottom, navigators and the start of the app on top.
const top = '^src/app/(start|navigation/[A-Z])|^src/app/auth/[A-Z]';

module.exports = {
  forbidden: [
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'the-ground-knows-nothing-above',
      severity: 'error',
      from: { path: '^src/(platform|app/(config|state|reporting))/' },
      to: { path: '^src/(features|shared|media|app/(start|data|auth|navigation/(?!routes)|notifications))/' },
    },
    {
      name: 'shared-code-knows-no-feature',
      severity: 'error',
      from: {
        path: '^src/(platform|graphql|shared|media|app/(config|state|data|auth/[a-z]|reporting|navigation/[a-z]))',
      },
      to: { path: '^src/features/' },
    },
    {
      name: 'reminders-read-only-the-date-functions',
      severity: 'error',
      from: { path: '^src/app/notifications/' },
      to: { path: '^src/features/(?!calendar/dates/)' },
    },
    {
      name: 'only-the-top-knows-the-top',
      severity: 'error',
      from: { path: '^src/', pathNot: [top, '\\.test\\.tsx?$'] },
      to: { path: top },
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
