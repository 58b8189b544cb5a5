// The start of the web app, beside an empty page over the same libraries.
import { gzipSync } from 'node:zlib';
import type { Browser } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import {
  buildWeb,
  median,
  newPage,
  openBrowser,
  painted,
  ROUNDS,
  serve,
  signInPage,
  slowDown,
} from './browser.ts';

/** Of three, the middle one was another each time. */
const LOADS = 15;

/** Until somebody without a session sees the first screen, and what had to be loaded for it. */
async function firstLoad(browser: Browser, backend: Backend, text: string, slower: number) {
  const page = await newPage(browser, slower);
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body());
  });
  await page.goto(backend.url, { waitUntil: 'commit' });
  const time = await painted(page, text);
  const size = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
  await page.context().close();
  return { time, size: size / 1024 };
}

async function dashboardAgain(browser: Browser, backend: Backend, slower: number): Promise<number> {
  const page = await newPage(browser);
  await signInPage(page, backend);
  await page.goto(backend.url, { waitUntil: 'commit' });
  await painted(page, 'Return the parcel');
  await page.waitForFunction(() =>
    localStorage.getItem('apollo-cache-persist')?.includes('Return the parcel'),
  );
  await slowDown(page, slower);
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.reload({ waitUntil: 'commit' });
    times.push(await painted(page, 'Return the parcel'));
  }
  await page.context().close();
  return median(times);
}

export async function web(): Promise<void> {
  const [app, empty] = [await serve(buildWeb('app')), await serve(buildWeb('empty'))];
  const browser = await openBrowser();
  for (const slower of [1, 4]) {
    const processor = slower === 1 ? '' : `, processor ${slower} times slower`;
    const runs: Awaited<ReturnType<typeof firstLoad>>[][] = [];
    // In turns, so that whatever else the machine does slows both down.
    for (let load = 0; load < LOADS; load += 1)
      runs.push([
        await firstLoad(browser, app, 'Create an account', slower),
        await firstLoad(browser, empty, 'Hello', slower),
      ]);
    const [own, reference] = [0, 1].map((side) => median(runs.map((run) => run[side]?.time ?? 0)));
    if (slower === 1) {
      const [[first, bare] = []] = runs;
      console.log(
        `Scripts of the first screen: ${first?.size.toFixed()} KB gzip (empty page ${bare?.size.toFixed()} KB)`,
      );
    }
    console.log(`First load${processor}: ${own?.toFixed()} ms (empty page ${reference?.toFixed()} ms)`);
    console.log(
      `Signed-in reload to the dashboard${processor}: ${(await dashboardAgain(browser, app, slower)).toFixed()} ms`,
    );
  }
  await browser.close();
  await Promise.all([app.close(), empty.close()]);
}

if (import.meta.main) await web();
