import { execFileSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';

test('packages stay until all new ones are there', () => {
  const project = mkdtempSync(join(tmpdir(), 'project-'));
  const inProject = (...names) => join(project, ...names);
  for (const folder of ['scripts', 'node_modules/.bin']) mkdirSync(inProject(folder), { recursive: true });
  for (const name of ['setup.mjs', 'programs.mjs'])
    copyFileSync(join(import.meta.dirname, name), inProject('scripts', name));
  const files = ['package.json', 'package-lock.json', '.npmrc', 'scripts/noteEditor.mjs'];
  for (const name of [...files, 'node_modules/former', 'node_modules/.installed'])
    writeFileSync(inProject(name), '');
  const program = (name, text) =>
    writeFileSync(inProject('node_modules/.bin', name), `#!/bin/sh\n${text}`, { mode: 0o755 });
  program('graphql-codegen', '');
  // It fails when a part of them is there already.
  program(
    'npm',
    'mkdir -p node_modules $IN_THE_WAY; cp -r ../../node_modules/.bin node_modules/; exit $NPM_ENDS',
  );
  const setUp = (NPM_ENDS, IN_THE_WAY = '') => {
    const call = `import { setUp } from '${inProject('scripts/setup.mjs')}'; console.log(setUp())`;
    const options = { env: { ...process.env, NPM_ENDS, IN_THE_WAY }, encoding: 'utf8', stdio: 'pipe' };
    const output = execFileSync(process.execPath, ['--input-type=module', '-e', call], options);
    return [output.trim().split('\n').at(-1), existsSync(inProject('node_modules/former'))];
  };
  expect(setUp('1')).toEqual(['false', true]);
  // The folder of the former ones can't be moved.
  expect(setUp('0', 'former/file')).toEqual(['false', true]);
  expect(setUp('0')).toEqual(['true', false]);
  expect(existsSync(inProject('dist/packages'))).toBe(false);
  rmSync(project, { recursive: true });
});
