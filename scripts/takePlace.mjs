// A new build takes the place of the former one while people use that.
import { mkdirSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Pages that are open go on with the scripts of their own build. */
const KEPT_BUILDS = 10;
const MINUTE = 60_000;

export const filesIn = (folder) =>
  readdirSync(folder, { recursive: true })
    .map((path) => join(folder, path))
    .filter((path) => statSync(path).isFile());

/** The files of a build are written within a minute; those that it shares with the former one, anew. */
function forgetOldBuilds(folder) {
  const files = filesIn(folder).map((path) => ({
    path,
    minute: Math.floor(statSync(path).mtimeMs / MINUTE),
  }));
  const minutes = [...new Set(files.map(({ minute }) => minute))].sort((a, b) => b - a);
  for (const { path, minute } of files) if (minute <= minutes[KEPT_BUILDS]) rmSync(path);
}

/** The files named as the last ones lead to the others, which must be there before. */
export function takePlace(fresh, folder, lastNames) {
  const rank = (path) => lastNames.indexOf(path.slice(fresh.length + 1));
  for (const path of filesIn(fresh).sort((a, b) => rank(a) - rank(b))) {
    const place = join(folder, path.slice(fresh.length));
    mkdirSync(dirname(place), { recursive: true });
    renameSync(path, place);
  }
  rmSync(fresh, { recursive: true });
  forgetOldBuilds(folder);
}
