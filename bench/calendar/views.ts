// A week and a month of the calendar drawn in Chromium, beside the same views of two calendar libraries.
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Browser } from '@playwright/test';
import { build } from 'vite';
import { buildWeb, median, openBrowser, ROUNDS, serve, slowDown } from '../browser.ts';

const WINDOW = { width: 1200, height: 850 };
const LIBRARIES = ['fullcalendar', 'react-big-calendar'] as const;

type Name = 'tarvo' | (typeof LIBRARIES)[number];
type Drawing = Record<Name, { show: () => Promise<number>; next: () => Promise<number> }>;

/** Bundles the libraries' page, which the app's own build knows nothing of. */
async function buildReferences(): Promise<string> {
  const outDir = fileURLToPath(new URL('../../dist/references', import.meta.url));
  await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      outDir,
      lib: {
        entry: fileURLToPath(new URL('references.tsx', import.meta.url)),
        formats: ['es'],
        fileName: 'references',
        cssFileName: 'references',
      },
    },
  });
  mkdirSync(outDir, { recursive: true });
  writeFileSync(
    `${outDir}/index.html`,
    '<!doctype html><link rel="stylesheet" href="/references.css"><div id="root"></div><script type="module" src="/references.js"></script>',
  );
  return outDir;
}

async function drawView(browser: Browser, name: Name, address: string, slower: number) {
  const page = await browser.newPage({ viewport: WINDOW });
  await page.goto(address);
  await page.waitForFunction((wanted) => wanted in window, name);
  await slowDown(page, slower);
  const draw = (step: 'show' | 'next') =>
    page.evaluate(([wanted, action]) => (window as unknown as Drawing)[wanted][action](), [
      name,
      step,
    ] as const);
  const show = await draw('show');
  await page
    .getByText(/^Event \d+$/)
    .first()
    .waitFor();
  await page.waitForTimeout(1500);
  const next = await draw('next');
  await page.close();
  return { show, next };
}

const TEXTS = {
  week: { show: 'A week with 200 events around it', next: 'One week on' },
  month: { show: 'A month with 1,000 events', next: 'One month on' },
};

export async function views(): Promise<void> {
  const [gallery, references] = [await serve(buildWeb('gallery')), await serve(await buildReferences())];
  const browser = await openBrowser();
  const compare = async (view: keyof typeof TEXTS) => {
    for (const slower of [1, 6]) {
      const times: Record<string, { show: number; next: number }[]> = {};
      for (let round = 0; round < ROUNDS; round += 1)
        for (const name of ['tarvo', ...LIBRARIES] as const) {
          const page = name === 'tarvo' ? `${gallery.url}/?page=CalendarViews` : `${references.url}/?`;
          times[name] ??= [];
          times[name].push(await drawView(browser, name, `${page}&view=${view}`, slower));
        }
      const processor = slower === 1 ? '' : `, processor ${slower} times slower`;
      for (const step of ['show', 'next'] as const) {
        const texts = Object.entries(times).map(
          ([name, rounds]) => `${name} ${median(rounds.map((round) => round[step])).toFixed()} ms`,
        );
        console.log(`${TEXTS[view][step]}${processor}: ${texts.join(', ')}`);
      }
    }
  };
  await Promise.all([compare('week'), compare('month')]);
  await browser.close();
  await Promise.all([gallery.close(), references.close()]);
}

if (import.meta.main) await views();
