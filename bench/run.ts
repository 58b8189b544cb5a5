// "npm run bench": the figures that matter to a family, each beside a reference measured in the same run. Names limit
// it to some parts: "npm run bench calendar".
import { execFile } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { promisify } from 'node:util';
import { buildWeb, type Face } from './browser.ts';

interface Part {
  files: readonly string[];
  /** What is opened in a browser. */
  faces?: readonly Face[];
}

const parts: Record<string, Part> = {
  backend: { files: ['backend'] },
  recurrence: { files: ['recurrence'] },
  calendar: { files: ['calendar/dayLayout', 'calendar/views'], faces: ['gallery'] },
  lists: { files: ['screens'], faces: ['app', 'gallery'] },
  events: { files: ['events'], faces: ['app', 'gallery'] },
  inbox: { files: ['inbox'], faces: ['app', 'gallery'] },
  recipes: { files: ['recipes'], faces: ['app', 'gallery'] },
  meals: { files: ['meals'], faces: ['app', 'gallery'] },
  start: { files: ['web'], faces: ['app', 'empty'] },
  expenses: { files: ['expensesAndWeather'], faces: ['app'] },
  notes: { files: ['notes'], faces: ['app'] },
};

const names = process.argv.slice(2);
const unknown = names.filter((name) => !(name in parts));
if (unknown.length > 0) {
  console.error(`There is no ${unknown.join(', ')}. Choose from: ${Object.keys(parts).join(', ')}`);
  process.exit(1);
}

const seconds = (since: number) => `${((performance.now() - since) / 1000).toFixed()} s`;

async function measure([name, { files }]: [string, Part]): Promise<void> {
  const start = performance.now();
  const env = { ...process.env, BENCH_BUILT: '1' };
  let text = '';
  for (const file of files)
    text += await promisify(execFile)(process.execPath, [`bench/${file}.ts`], { env }).then(
      ({ stdout }) => stdout,
      ({ stdout, stderr }) => {
        process.exitCode = 1;
        return stdout + stderr;
      },
    );
  console.log(`${text}— ${name}: ${seconds(start)}\n`);
}

const asked = Object.entries(parts).filter(([name]) => names.length === 0 || names.includes(name));
const start = performance.now();
const faces = new Set(asked.flatMap(([, part]) => part.faces ?? []));
await Promise.all([...faces].map(buildWeb));
if (faces.size > 0) console.log(`— builds: ${seconds(start)}\n`);

// Code alone is measured by itself. A page needs about two processors for its browser and its backend.
for (const part of asked) if (!part[1].faces) await measure(part);
const pages = asked.filter(([, part]) => part.faces).values();
await Promise.all(
  Array.from({ length: Math.ceil(availableParallelism() / 2) }, async () => {
    for (const part of pages) await measure(part);
  }),
);
console.log(`All in all: ${seconds(start)}`);
