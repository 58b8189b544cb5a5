// Event lists and forms, each beside something that people know as quick.
import type { Browser, Page } from '@playwright/test';
import { createEvent } from '../backend/domains/events/events.ts';
import { addTool } from '../backend/domains/folders/toolTemplate.ts';
import { addItems } from '../backend/domains/lists/items.ts';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, ROUNDS, serve, signInPage } from './browser.ts';
import { measure } from './measure.ts';
import { answerTo, at, ms, scroll } from './screens.ts';

const ROWS = 1000;
const HOUR = 60 * 60 * 1000;

/** A list of events over most of a year, and a to-do list as long. */
function longLists({ service, store, url }: Backend) {
  const nora = store.table('people').get('person-nora');
  const folder = store
    .table('folders')
    .all()
    .find(({ name }) => name.endsWith('Home'));
  if (!nora || !folder) throw new Error('The demo family has no home');
  const context = service.contextFor(nora, url);
  const events = addTool(context, folder.id, { kind: 'EventList', name: 'Long events' });
  const todos = addTool(context, folder.id, { kind: 'TaskList', name: 'Long to-dos' });
  store.transaction(() => {
    for (let index = 0; index < ROWS; index += 1) {
      const start = Date.now() + (1 + index * 7) * HOUR;
      createEvent(context, {
        name: `Row ${index}.`,
        listId: events.id,
        occurringOn: new Date(start).toISOString(),
        endingOn: new Date(start + HOUR).toISOString(),
      });
    }
    const list = store.table('lists').get(todos.id);
    if (list)
      addItems(
        context,
        list,
        Array.from({ length: ROWS }, (_, index) => ({ name: `Row ${index}.` })),
      );
  });
  const pathOf = ({ id }: { id: string }) => `/folder?externalChatId=${folder.externalChatId}&listId=${id}`;
  return { events, todos, pathOf, folderPath: `/folder?externalChatId=${folder.externalChatId}` };
}

type Lists = ReturnType<typeof longLists>;

async function answers(app: Backend, { events, todos }: Lists): Promise<void> {
  const { access_token: token } = signIn(app, 'person-nora');
  const fields = 'nodes { id key name occurringOn startDate users { id firstName avatarUrl } }';
  const list = (type: string, listId: string, query: string) => () =>
    ask(
      app,
      token,
      `query ($listId: ID!, $query: String) { list(listId: $listId) { ... on ${type} {
        items(first: 1000, query: $query) { ${fields} } } } }`,
      { listId, query },
    );
  const day = (ahead: number) => new Date(Date.now() + ahead * 24 * HOUR).toISOString().slice(0, 10);
  await measure('All of 1,000 to-dos', list('TaskList', todos.id, 'status:pending'));
  await measure(
    'A year of an event list with 1,000 events (aim: at most twice that)',
    list('EventList', events.id, `start_date:>=${day(0)} end_date:<=${day(365)}`),
  );
  await measure(
    'What comes after that year (aim: at most a fifth of the year)',
    list('EventList', events.id, `start_date:>=${day(366)} use_start_date:true`),
  );
}

/** Milliseconds from a tap to the first picture that shows the rows of a list. */
async function rowsAfter(page: Page, tap: () => Promise<void>): Promise<number> {
  await page.evaluate(() => {
    const shown = new Promise<number>((done) => {
      const start = ({ timeStamp }: Event) => {
        const look = () => {
          // The tiles of the folder beneath show the first few rows too.
          if (!document.body.textContent?.includes('Row 6.')) requestAnimationFrame(look);
          else requestAnimationFrame(() => setTimeout(() => done(performance.now() - timeStamp)));
        };
        look();
      };
      window.addEventListener('pointerup', start, { capture: true, once: true });
    });
    Object.assign(window, { shown });
  });
  await tap();
  return page.evaluate(() => (window as unknown as { shown: Promise<number> }).shown);
}

/** Milliseconds from a tap on a list's tile until the first rows are there. */
async function openList(page: Page, app: Backend, lists: Lists, name: string): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.goto(`${app.url}${lists.folderPath}`);
    const tile = page.getByRole('button', { name: new RegExp(`^${name}`) }).first();
    await tile.scrollIntoViewIfNeeded();
    await page.waitForTimeout(1000);
    times.push(await rowsAfter(page, () => tile.click()));
  }
  return median(times);
}

async function screens(browser: Browser, app: Backend, lists: Lists): Promise<void> {
  const page = await newPage(browser);
  await signInPage(page, app);
  const todos = await openList(page, app, lists, 'Long to-dos');
  const events = await openList(page, app, lists, 'Long events');
  console.log(`An event list of 1,000 opens after: ${ms(events)} (a to-do list ${ms(todos)})`);

  await page.waitForTimeout(2000);
  const frames = await scroll(page);
  const gallery = await serve(buildWeb('gallery'));
  await page.goto(`${gallery.url}/?page=BareList&count=1000`);
  await page.getByText('Item 3', { exact: true }).waitFor();
  const bare = await scroll(page);
  console.log(
    `Scrolling it, 95 of 100 frames within: ${ms(at(0.95, frames))} (bare list ${ms(at(0.95, bare))})`,
  );
  await gallery.close();
  await page.context().close();
}

async function forms(browser: Browser, app: Backend, lists: Lists): Promise<void> {
  const page = await newPage(browser);
  await signInPage(page, app);
  const opened: Record<string, number[]> = { folder: [], added: [], edited: [] };
  const title = '[placeholder="Add a title"]';
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.goto(`${app.url}${lists.folderPath}`);
    // What loads ahead is there by then, as it is for most people.
    await page.waitForTimeout(15_000);
    const settings = page.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true');
    opened.folder?.push(await answerTo(page, () => settings.click(), '[placeholder="Add a folder name"]'));
    await page.getByRole('button', { name: 'Cancel' }).click();
    await page
      .getByRole('button', { name: /^Long events/ })
      .first()
      .click();
    const row = page.getByText('Row 3.', { exact: true }).locator('visible=true');
    await row.waitFor();
    await page.waitForTimeout(1500);
    const heading = page
      .getByText(/^\w+day, \w+ \d+/)
      .locator('visible=true')
      .first();
    opened.added?.push(await answerTo(page, () => heading.click(), title));
    await page.getByRole('button', { name: 'Cancel' }).click();
    await row.click();
    const edit = page.getByRole('button', { name: 'Edit', exact: true });
    opened.edited?.push(await answerTo(page, () => edit.click(), title));
  }
  const [folder, added, edited] = Object.values(opened).map((times) => ms(median(times)));
  console.log(
    `The form of a new event opens after: ${added}, that of an event ${edited} (a folder's ${folder})`,
  );
  await page.context().close();
}

export async function events(): Promise<void> {
  const app = await serve(buildWeb('app'));
  const lists = longLists(app);
  await answers(app, lists);
  const browser = await openBrowser();
  await screens(browser, app, lists);
  await forms(browser, app, lists);
  await browser.close();
  await app.close();
}

if (import.meta.main) await events();
