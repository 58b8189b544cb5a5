// A note of 20 pages: until its text shows, and until a key does, beside a bare editor.
import type { Browser, Frame, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, ROUNDS, serve, signInPage } from './browser.ts';
import { ms } from './screens.ts';

const KEYS = 30;
const LINES = 600;
const LAST = 'The last line.';

const body = `${'<p>Leo has swimming at four, <strong>Maya</strong> brings the key and the blue bag, and Rose knows the rest.</p>'.repeat(LINES)}<p>${LAST}</p>`;

/** In every frame of the page: when the text has been painted there. */
function watchFor(text: string): void {
  const look = () => {
    if (!document.querySelector('.ql-editor')?.textContent?.includes(text)) requestAnimationFrame(look);
    else
      requestAnimationFrame(() =>
        setTimeout(() => Object.assign(window, { shownAt: performance.timeOrigin + performance.now() })),
      );
  };
  if (window !== top) look();
}

const editorFrame = async (page: Page): Promise<Frame> => {
  const frame = await (await page.waitForSelector('iframe[title="Note"]')).contentFrame();
  if (!frame) throw new Error('The note has no editor');
  return frame;
};

/** Milliseconds from the server's answer to the text on the screen. */
async function openNote(page: Page): Promise<number> {
  const answer = page.waitForResponse((response) => /query Note\b/.test(response.request().postData() ?? ''));
  await page.getByRole('button', { name: 'Long note, Note' }).click();
  const request = (await answer).request();
  await request.response().then((response) => response?.finished());
  const { startTime, responseEnd } = request.timing();
  const frame = await editorFrame(page);
  const shown = await frame.waitForFunction(() => Reflect.get(window, 'shownAt') as number | undefined);
  return ((await shown.jsonValue()) ?? Number.NaN) - startTime - responseEnd;
}

/** Milliseconds from a key to the picture that shows it. */
async function typeInto(page: Page, frame: Frame): Promise<number> {
  await frame.locator('.ql-editor').click();
  await page.keyboard.press('Control+End');
  await frame.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, { times });
    window.addEventListener('keydown', ({ timeStamp }) =>
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp))),
    );
  });
  await page.keyboard.type('a'.repeat(KEYS), { delay: 50 });
  return median(await frame.evaluate(() => Reflect.get(window, 'times') as number[]));
}

/** Until the same text shows in a page that holds nothing else, and until a key does. */
async function tryBareEditor(browser: Browser): Promise<[shown: number, key: number]> {
  const page = await newPage(browser);
  await page.setContent('<div id="editor"></div>');
  await page.addScriptTag({ path: 'node_modules/quill/dist/quill.js' });
  const shown = await page.evaluate((html) => {
    const start = performance.now();
    const editor = document.querySelector('#editor') as HTMLElement;
    editor.innerHTML = html;
    void new (Reflect.get(window, 'Quill'))(editor);
    return new Promise<number>((resolve) =>
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start))),
    );
  }, body);
  const key = await typeInto(page, page.mainFrame());
  await page.context().close();
  return [shown, key];
}

/** Gives the address of its folder. */
async function addNote(app: Backend): Promise<string> {
  const folder = app.store
    .table('folders')
    .all()
    .find(({ name }) => name.endsWith('Home'));
  if (!folder) throw new Error('The demo family has no home');
  const { access_token: token } = signIn(app, 'person-nora');
  const input = { discussionId: folder.id, name: 'Long note', body };
  const create = 'mutation ($input: NoteInput!) { createNote(input: { input: $input }) { note { id } } }';
  await ask(app, token, create, { input });
  return `/folder?externalChatId=${folder.externalChatId}`;
}

export async function notes(): Promise<void> {
  const app = await serve(process.env.APP_DIR ?? buildWeb('app'));
  const path = await addNote(app);
  const browser = await openBrowser();
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await newPage(browser);
    await page.addInitScript(watchFor, LAST);
    await signInPage(page, app);
    await page.goto(app.url + path);
    const first = await openNote(page);
    await page.goBack();
    const again = await openNote(page);
    const key = await typeInto(page, await editorFrame(page));
    await page.context().close();
    rounds.push([first, again, key, ...(await tryBareEditor(browser))]);
  }
  const [first, again, key, bare, bareKey] = [0, 1, 2, 3, 4].map((index) =>
    ms(median(rounds.map((round) => round[index] ?? Number.NaN))),
  );
  console.log(
    `A note of 20 pages shows after its answer: ${first}, the next time ${again} (aim 500 ms, bare editor ${bare})`,
  );
  console.log(`A key in it shows after: ${key} (bare editor ${bareKey})`);
  await browser.close();
  await app.close();
}

if (import.meta.main) await notes();
