import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { takePlace } from './takePlace.mjs';

test('open pages find the scripts of their build beside the new ones, but not for ever', () => {
  const folder = mkdtempSync(join(tmpdir(), 'build-'));
  const [app, fresh] = [join(folder, 'app'), join(folder, 'app.new')];
  for (let build = 1; build <= 12; build += 1) {
    mkdirSync(join(fresh, 'js'), { recursive: true });
    const files = { 'index.html': `build ${build}`, 'js/shared.js': '', [`js/${build}.js`]: '' };
    for (const [name, text] of Object.entries(files)) {
      writeFileSync(join(fresh, name), text);
      utimesSync(join(fresh, name), build * 3600, build * 3600);
    }
    takePlace(fresh, app, ['index.html']);
  }
  expect(readFileSync(join(app, 'index.html'), 'utf8')).toBe('build 12');
  const kept = ['shared', 1, 2, 3, 11, 12].filter((name) => existsSync(join(app, 'js', `${name}.js`)));
  expect(kept).toEqual(['shared', 3, 11, 12]);
  rmSync(folder, { recursive: true });
});
