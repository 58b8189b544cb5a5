// Chats and the search with years of family life in them, each beside what it should keep up with.
import type { Browser, Page } from '@playwright/test';
import { documentOf } from '../backend/household.ts';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, painted, ROUNDS, serve, signInPage } from './browser.ts';
import { addLongList } from './longList.ts';
import { measure } from './measure.ts';
import { at, ms, scroll, scrollerOf } from './screens.ts';

const folderNamed = ({ store }: Backend, name: string) => {
  const folder = store
    .table('folders')
    .all()
    .find((entry) => entry.name.includes(name));
  if (!folder) throw new Error(`There is no folder ${name}`);
  return folder;
};
const pathOf = (backend: Backend, name: string) =>
  `${backend.url}/discussion?externalChatId=${folderNamed(backend, name).externalChatId}`;

/** Messages of one to five lines, the last of them "Newest". */
function fillChat(backend: Backend, name: string, count: number): void {
  const { store } = backend;
  const { id: folderId } = folderNamed(backend, name);
  store.transaction(() => {
    for (let number = 1; number <= count; number += 1)
      store.table('messages').put({
        ...{ id: `${name}-${number}`.padEnd(20, '-'), folderId, number, change: number, threadId: null },
        ...{ personId: number % 3 ? 'person-sam' : 'person-nora', attachments: [], reactions: [] },
        text: number === count ? 'Newest' : `${number} `.repeat(1 + ((number * 7) % 40)),
        ...{
          edited: false,
          deleted: false,
          sentAt: new Date(Date.now() - (count - number) * 1e6).toISOString(),
        },
      });
    store.table('folders').update(folderId, { chatNumber: count });
  });
}

async function openPage(browser: Browser, backend: Backend, path: string, person?: string): Promise<Page> {
  const page = await newPage(browser);
  await signInPage(page, backend, person);
  await page.goto(path, { waitUntil: 'commit' });
  return page;
}

async function chats(browser: Browser, backend: Backend): Promise<void> {
  const gallery = await serve(buildWeb('gallery'));
  const [long, short] = ['Health', 'Beach'];
  fillChat(backend, long, 10_000);
  fillChat(backend, short, 50);
  const opening: Record<string, number[]> = { [long]: [], [short]: [] };
  const frames: Record<'chat' | 'bare', number[]> = { chat: [], bare: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [name, times] of Object.entries(opening)) {
      const page = await openPage(browser, backend, pathOf(backend, name));
      times.push(await painted(page, 'Newest'));
      if (name === long) {
        const list = await scrollerOf(page);
        // Some pages up, and down again through messages of all heights.
        for (let step = 0; step < 8; step += 1) {
          await list.evaluate((one) => {
            one.scrollTop = 0;
          });
          await page.waitForTimeout(150);
        }
        frames.chat.push(...(await scroll(page)));
      }
      await page.context().close();
    }
    const page = await newPage(browser);
    await page.goto(`${gallery.url}/?page=BareList&count=1000`);
    await page.getByText('Item 3', { exact: true }).waitFor();
    frames.bare.push(...(await scroll(page)));
    await page.context().close();
  }
  const [own, reference] = Object.values(opening).map((times) => ms(median(times)));
  console.log(`A chat with 10,000 messages opens: ${own} (with 50: ${reference}; aim 1.2 times that)`);
  const [chat, bare] = Object.values(frames).map((lengths) => ms(at(0.95, lengths)));
  console.log(`Scrolling there, 95 of 100 frames within: ${chat} (bare list ${bare}; aim 1.2 times that)`);
  await gallery.close();
}

/** From what one person does until another one sees it. */
async function together(browser: Browser, backend: Backend): Promise<void> {
  const list = backend.store.table('lists').where('name', 'Groceries')[0];
  const home = folderNamed(backend, 'Home').externalChatId;
  const groceries = `${backend.url}/folder?externalChatId=${home}&listId=${list?.id}`;
  const timesOf = async (
    path: string,
    prepare: (page: Page, round: number) => Promise<unknown>,
    act: (page: Page, round: number) => Promise<void>,
    seen: (other: Page, round: number) => Promise<void>,
  ) => {
    const [nora, sam] = [
      await openPage(browser, backend, path),
      await openPage(browser, backend, path, 'person-sam'),
    ];
    await sam.waitForTimeout(3000);
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      await prepare(nora, round);
      const start = performance.now();
      await Promise.all([act(nora, round), seen(sam, round)]);
      times.push(performance.now() - start);
    }
    await nora.context().close();
    await sam.context().close();
    return median(times);
  };
  const field = (page: Page) => page.getByRole('textbox', { name: 'Message' });
  const message = await timesOf(
    pathOf(backend, 'Home'),
    (page, round) => field(page).fill(`Round ${round}`),
    (page) => field(page).press('Enter'),
    (other, round) => other.getByText(`Round ${round}`, { exact: true }).waitFor(),
  );
  const names = ['Yogurt', 'Apples', 'Spinach', 'Pasta', 'Olive oil'];
  const circle = (page: Page, round: number, checked?: boolean) =>
    page.getByRole('checkbox', { name: names[round], exact: true, checked });
  const tick = await timesOf(
    groceries,
    (page, round) => circle(page, round).hover(),
    (page, round) => circle(page, round).click(),
    (other, round) => circle(other, round, false).waitFor({ state: 'detached' }),
  );
  console.log(
    `A message shows in another browser after ${ms(message)} (a ticked item ${ms(tick)}; aim no later)`,
  );
}

/** Milliseconds from a typed letter to the picture that shows it. */
async function typing(page: Page, selector: string): Promise<number> {
  const times: number[] = [];
  for (const letter of 'letters') {
    await page.locator(selector).evaluate((field) => {
      const shown = new Promise<number>((done) =>
        field.addEventListener(
          'input',
          ({ timeStamp }) =>
            requestAnimationFrame(() => setTimeout(() => done(performance.now() - timeStamp))),
          { once: true },
        ),
      );
      Object.assign(window, { shown });
    });
    await page.locator(selector).press(letter);
    times.push(await page.evaluate(() => (window as unknown as { shown: Promise<number> }).shown));
  }
  return median(times);
}

async function searching(browser: Browser, backend: Backend): Promise<void> {
  const { access_token: token } = signIn(backend, 'person-nora');
  const listId = await addLongList(backend, token, folderNamed(backend, 'School').id);
  for (let more = 1; more < 10; more += 1)
    await addLongList(backend, token, folderNamed(backend, 'School').id);
  await measure('Search among 10,000 items that all match', () =>
    ask(backend, token, documentOf('Search'), { term: 'item' }),
  );
  await measure('  beside reading a list of 1,000 (aim: at most twice as long)', () =>
    ask(backend, token, documentOf('List'), { listId, first: 1000 }),
  );

  const page = await openPage(browser, backend, `${backend.url}/householdplans`);
  await page.getByRole('button', { name: 'Search', exact: true }).locator('visible=true').click();
  const field = page.getByRole('searchbox');
  await field.fill('item');
  await page.getByRole('button', { name: 'All (100)' }).waitFor();
  const own = await typing(page, 'input[role=searchbox]');
  await page.setContent('<input>');
  const bare = await typing(page, 'input');
  console.log(
    `A letter typed over 100 results: ${own.toFixed(1)} ms (bare field ${bare.toFixed(1)} ms; aim 1.2 times that)`,
  );
  await page.context().close();
}

export async function inbox(): Promise<void> {
  const backend = await serve(buildWeb('app'));
  const browser = await openBrowser();
  for (const part of [chats, together, searching]) await part(browser, backend);
  await browser.close();
  await backend.close();
}

if (import.meta.main) await inbox();
