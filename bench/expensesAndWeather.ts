// A long expense sheet, and folders that show the weather.
import type { Browser, Page } from '@playwright/test';
import { addTool } from '../backend/domains/folders/toolTemplate.ts';
import { addItems } from '../backend/domains/lists/items.ts';
import type { Backend } from '../backend/server.ts';
import { buildWeb, median, newPage, openBrowser, ROUNDS, serve, signInPage } from './browser.ts';
import { answerTo, at, ms, scroll, scrollerOf } from './screens.ts';

const ROWS = 1000;
const PLACE = { placeId: 'cape-may', name: 'Cape May', latitude: 38.94, longitude: -74.91 };

function homeOf({ service, store, url }: Backend) {
  const nora = store.table('people').get('person-nora');
  const folder = store
    .table('folders')
    .all()
    .find(({ name }) => name.endsWith('Home'));
  if (!nora || !folder) throw new Error('The demo family has no home');
  return { folder, context: service.contextFor(nora, url) };
}

/** Milliseconds from a key to the picture that shows it. */
async function typed(page: Page, key: string): Promise<number> {
  await page.evaluate(() => {
    const shown = new Promise<number>((done) => {
      const note = ({ timeStamp }: Event) =>
        requestAnimationFrame(() => setTimeout(() => done(performance.now() - timeStamp)));
      window.addEventListener('keydown', note, { capture: true, once: true });
    });
    Object.assign(window, { shown });
  });
  await page.keyboard.press(key);
  return page.evaluate(() => (window as unknown as { shown: Promise<number> }).shown);
}

async function longSheet(browser: Browser, app: Backend): Promise<void> {
  const { folder, context } = homeOf(app);
  const sheet = addTool(context, folder.id, { kind: 'ExpenseList', name: 'Long' });
  const list = app.store.table('lists').get(sheet.id);
  if (!list) throw new Error('The sheet is missing');
  addItems(
    context,
    list,
    Array.from({ length: ROWS }, (_, index) => ({ name: `Row ${index}`, amount: 1.1 })),
  );
  const page = await newPage(browser);
  await signInPage(page, app);
  await page.goto(`${app.url}/folder?externalChatId=${folder.externalChatId}&listId=${list.id}`);
  await page.getByRole('textbox', { name: 'Description' }).first().waitFor();
  const scroller = await scrollerOf(page);
  const isWhole = () =>
    page.evaluate(
      (last) => [...document.querySelectorAll('input')].some(({ value }) => value === last),
      `Row ${ROWS - 1}`,
    );
  while (!(await isWhole()))
    await scroller.evaluate((one) => {
      one.scrollTop = one.scrollHeight;
    });
  await scroller.evaluate((one) => {
    one.scrollTop = 0;
  });
  await page.waitForTimeout(500);
  const frames = await scroll(page);
  console.log(
    `Scrolling a sheet of 1,000 rows, 95 of 100 frames within: ${ms(at(0.95, frames))} (aim 20 ms)`,
  );
  await scroller.evaluate((one) => {
    one.scrollTop = 0;
  });
  await page.getByRole('textbox', { name: 'Description' }).nth(2).click();
  const keys: number[] = [];
  for (const key of 'holidays') keys.push(await typed(page, key));
  console.log(`A key typed into one of 1,000 rows shows after: ${ms(median(keys))} (aim 50 ms)`);
  await page.context().close();
}

async function openHome(browser: Browser, app: Backend): Promise<number> {
  const page = await newPage(browser);
  await signInPage(page, app);
  // Once it has been seen, it has no news.
  await page.goto(`${app.url}/folder?externalChatId=${homeOf(app).folder.externalChatId}`);
  await page.getByText('Family calendar').first().waitFor();
  await page.waitForTimeout(1000);
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.goto(app.url);
    await page.getByRole('button', { name: 'Folders', exact: true }).click();
    const tile = page.getByRole('button', { name: /^Home(, unread)?$/ });
    times.push(await answerTo(page, () => tile.click(), '[aria-label^="Family calendar"]'));
    await page.waitForTimeout(1000);
  }
  await page.context().close();
  return median(times);
}

async function weatherTiles(browser: Browser, app: Backend): Promise<void> {
  const without = await openHome(browser, app);
  const { folder, context } = homeOf(app);
  for (const name of ['One', 'Two', 'Three'])
    addTool(context, folder.id, { kind: 'WeatherForecast', name, metadata: { ...PLACE, placeId: name } });
  const withTiles = await openHome(browser, app);
  console.log(
    `A folder with three weather tiles shows its tools after: ${ms(withTiles)} (without them ${ms(without)})`,
  );
}

export async function expensesAndWeather(): Promise<void> {
  const app = await serve(buildWeb('app'));
  const browser = await openBrowser();
  await weatherTiles(browser, app);
  await longSheet(browser, app);
  await browser.close();
  await app.close();
}

if (import.meta.main) await expensesAndWeather();
