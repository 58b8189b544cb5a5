// How screens answer with a lot on them, beside their aims and the same rows in a bare list.
import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, ROUNDS, serve, signInPage, slowDown } from './browser.ts';
import { addList, addLongList } from './longList.ts';

const FRAMES = 120;

export const at = (share: number, values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(share * (values.length - 1))] ?? Number.NaN;

/** The largest thing on the page that scrolls. */
export const scrollerOf = (page: Page) =>
  page.evaluateHandle(() => {
    const scrollers = [...document.querySelectorAll('*')].filter((one) =>
      /auto|scroll/.test(getComputedStyle(one).overflowY),
    );
    return scrollers.toSorted((a, b) => b.scrollHeight - a.scrollHeight)[0] as HTMLElement;
  });

/** The lengths of the frames in which it scrolls on. */
export const scroll = async (page: Page): Promise<number[]> =>
  (await scrollerOf(page)).evaluate(async (list, count) => {
    const frame = () => new Promise<number>(requestAnimationFrame);
    const lengths: number[] = [];
    let last = await frame();
    for (let index = 0; index < count; index += 1) {
      list.scrollTop += 40;
      const now = await frame();
      lengths.push(now - last);
      last = now;
    }
    return lengths;
  }, FRAMES);

/** Loads all pages of a list by going to its end, again and again, and comes back. */
async function loadWholeList(page: Page, lastItem: string): Promise<void> {
  const list = await scrollerOf(page);
  while (!(await page.getByText(lastItem, { exact: true }).isVisible()))
    await list.evaluate((one) => {
      one.scrollTop = one.scrollHeight;
    });
  await list.evaluate((one) => {
    one.scrollTop = 0;
  });
}

/** The lengths of the frames while something goes on. */
async function framesDuring(page: Page, action: () => Promise<void>): Promise<number[]> {
  await page.evaluate(() => {
    const frames: number[] = [];
    Object.assign(window, { frames });
    const note = (now: number) => {
      frames.push(now);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  await action();
  return page.evaluate(() => {
    const { frames } = window as unknown as { frames: number[] };
    return frames.slice(1).map((now, index) => now - (frames[index] ?? now));
  });
}

/** Milliseconds from a tap to the first picture on which what matches the selector is inside the screen. */
export async function answerTo(page: Page, tap: () => Promise<void>, selector: string): Promise<number> {
  await page.evaluate((wanted) => {
    const answer = new Promise<number>((done) => {
      const start = (event: Event) => {
        const look = () => {
          const top = document.querySelector(wanted)?.getBoundingClientRect().top ?? Number.POSITIVE_INFINITY;
          if (top >= window.innerHeight) requestAnimationFrame(look);
          else requestAnimationFrame(() => setTimeout(() => done(performance.now() - event.timeStamp)));
        };
        look();
      };
      window.addEventListener('pointerup', start, { capture: true, once: true });
    });
    Object.assign(window, { answer });
  }, selector);
  await tap();
  return page.evaluate(() => (window as unknown as { answer: Promise<number> }).answer);
}

const onProcessor = (slower: number) => (slower === 1 ? '' : `, processor ${slower} times slower`);
export const ms = (time: number) => `${time.toFixed()} ms`;

async function longLists(browser: Browser, gallery: Backend): Promise<void> {
  for (const slower of [1, 4]) {
    const frames: Record<string, number[]> = { DragLists: [], BareList: [] };
    for (let round = 0; round < ROUNDS; round += 1)
      for (const [name, lengths] of Object.entries(frames)) {
        const page = await newPage(browser, slower);
        await page.goto(`${gallery.url}/?page=${name}&count=1000`);
        await page.getByText('Item 3', { exact: true }).waitFor();
        lengths.push(...(await scroll(page)));
        await page.context().close();
      }
    const [own, bare] = Object.values(frames).map((lengths) => ms(at(0.95, lengths)));
    console.log(
      `Scrolling 1,000 items, 95 of 100 frames within${onProcessor(slower)}: ${own} (bare list ${bare}; aim 20 ms)`,
    );
  }
}

async function dragging(browser: Browser, gallery: Backend): Promise<void> {
  for (const slower of [1, 4]) {
    const longest: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      const page = await newPage(browser);
      await page.goto(`${gallery.url}/?page=DragLists&count=1000`);
      const row = await page.getByText('Item 3', { exact: true }).boundingBox();
      if (!row) throw new Error('The rows are missing');
      await slowDown(page, slower);
      await page.mouse.move(row.x, row.y);
      await page.mouse.down();
      await page.getByText('start item-3').waitFor();
      const frames = await framesDuring(page, async () => {
        for (let step = 0; step < 60; step += 1) {
          await page.mouse.move(row.x, row.y + step * 6);
          await page.waitForTimeout(10);
        }
      });
      longest.push(Math.max(...frames));
      await page.context().close();
    }
    console.log(
      `Dragging among 1,000 items, longest frame${onProcessor(slower)}: ${ms(median(longest))} (aim 50 ms)`,
    );
  }
}

async function sheets(browser: Browser, gallery: Backend): Promise<void> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await newPage(browser);
    await page.goto(`${gallery.url}/?page=Sheets`);
    const button = page.getByRole('button', { name: 'Presented' });
    times.push(await answerTo(page, () => button.click(), '[tabindex="-1"]:has([aria-label="Name"])'));
    await page.context().close();
  }
  console.log(`A bottom sheet comes up after: ${ms(median(times))} (aim 100 ms)`);
}

async function pictures(browser: Browser, gallery: Backend): Promise<void> {
  const page = await newPage(browser);
  const portrait = new URL(gallery.store.table('people').get('person-nora')?.avatarUrl ?? '').pathname;
  await page.goto(`${gallery.url}/?page=Photos&image=${portrait}`);
  await page.locator('img').nth(10).waitFor();
  console.log(`60 pictures scroll by, longest frame: ${ms(Math.max(...(await scroll(page))))} (aim 50 ms)`);
  await page.context().close();
}

async function fullFolder(browser: Browser, app: Backend): Promise<void> {
  const { access_token: token } = signIn(app, 'person-nora');
  const folder = app.store
    .table('folders')
    .all()
    .find(({ name }) => name.endsWith('Home'));
  if (!folder) throw new Error('The demo family has no home');
  const listId = await addLongList(app, token, folder.id);
  const address = `${app.url}/folder?externalChatId=${folder.externalChatId}`;

  const page = await newPage(browser);
  await signInPage(page, app);
  await page.goto(`${address}&listId=${listId}`);
  await page.getByRole('checkbox', { name: 'Item' }).first().waitFor();
  await loadWholeList(page, 'Item 999');
  const ticks: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const name = `Item ${round}`;
    const circle = page.getByRole('checkbox', { name, exact: true });
    ticks.push(
      await answerTo(page, () => circle.click(), `[role=checkbox][aria-label="${name}"][aria-checked=true]`),
    );
  }
  console.log(`Ticking one of 1,000 items: ${ms(median(ticks))} (aim 100 ms)`);

  for (let index = 0; index < 50; index += 1) await addList(app, token, folder.id, `Tool ${index}`);
  await page.goto(address);
  const opened: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.getByText('Family calendar').first().waitFor();
    await page.waitForTimeout(2000);
    await page.goto(app.url);
    await page.getByRole('button', { name: 'Folders', exact: true }).click();
    const tile = page.getByRole('button', { name: /^Home(, unread)?$/ });
    opened.push(await answerTo(page, () => tile.click(), '[aria-label^="Family calendar"]'));
  }
  await page.context().close();
  console.log(`A folder with 50 tools opens from the cache after: ${ms(median(opened))} (aim 500 ms)`);
}

export async function screens(): Promise<void> {
  const [app, gallery] = [await serve(buildWeb('app')), await serve(buildWeb('gallery'))];
  const browser = await openBrowser();
  await longLists(browser, gallery);
  await dragging(browser, gallery);
  await sheets(browser, gallery);
  await pictures(browser, gallery);
  await fullFolder(browser, app);
  await browser.close();
  await Promise.all([app.close(), gallery.close()]);
}

if (import.meta.main) await screens();
