import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, holdAnswer, test } from './app.ts';

function babysitterNote({ store }: Backend) {
  const note = store
    .table('notes')
    .all()
    .find(({ name }) => name === 'For the babysitter');
  if (!note) throw new Error('The demo family has no note for the babysitter');
  return note;
}

const editorOf = (page: Page) => page.frameLocator('iframe[title="Note"]').locator('.ql-editor');
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last().click();

async function openNote(page: Page): Promise<void> {
  await page.getByRole('button', { name: /Subfolder$/ }).click();
  await page.getByRole('button', { name: 'For the babysitter, Note' }).click();
  await expect(editorOf(page)).not.toBeEmpty();
}

test('two people write one note, and it saves itself', async ({ open, openAs, backend }) => {
  const { id, folderId } = babysitterNote(backend);
  const path = `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`;
  const stored = () => backend.store.table('notes').get(id)?.body ?? '';
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  await openNote(nora);
  await openNote(sam);

  // Within a bold word, for letters that don't come.
  await editorOf(sam).click();
  for (const key of ['Control+Home', 'ArrowRight', 'Control+b']) await sam.keyboard.press(key);
  await editorOf(nora).click();
  await nora.keyboard.press('Control+End');
  await nora.keyboard.type(' Call Rose.');
  await expect(editorOf(sam)).toContainText('Call Rose.');
  expect(stored()).toContain('Call Rose.');

  await editorOf(sam).click();
  await sam.keyboard.press('Control+End');
  await sam.keyboard.press('Enter');
  await sam.keyboard.type('Or Sam.');
  await sam.keyboard.press('Control+Home');
  await sam.keyboard.type('Hello! ');
  await expect(editorOf(nora)).toContainText('Hello!');
  await expect(editorOf(nora)).toContainText('Or Sam.');
  await nora.keyboard.type('Thanks');
  await expect.poll(stored).toContain('Call Rose.Thanks');
  expect(stored()).toContain('Or Sam.');
  expect(stored().match(/Bedtime/g)).toHaveLength(1);

  await nora.context().setOffline(true);
  await nora.keyboard.type(' and bye');
  await expect(nora.getByRole('alert')).toContainText('connection');
  await nora.context().setOffline(false);
  await expect.poll(stored).toContain('and bye');
  await expect(nora.getByRole('alert')).toHaveCount(0);
});

test('what one person writes on two devices at once is all kept', async ({ open, openAs, backend }) => {
  const { id, folderId } = babysitterNote(backend);
  const path = `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`;
  const stored = () => backend.store.table('notes').get(id)?.body ?? '';
  const [phone, tablet] = [await open(path), await openAs('nora', path)];
  for (const page of [phone, tablet]) await openNote(page);

  await phone.context().setOffline(true);
  await editorOf(phone).click();
  await phone.keyboard.press('Control+Home');
  await phone.keyboard.type('Dinner is in the oven. ');
  await expect(phone.getByRole('alert')).toContainText('connection');
  await editorOf(tablet).click();
  await tablet.keyboard.press('Control+End');
  await tablet.keyboard.type(' Call me.');
  await expect.poll(stored).toContain('key. Call me.');
  await phone.context().setOffline(false);
  await expect.poll(stored).toContain('Dinner is in the oven. Bedtime');
  expect(stored()).toContain('key. Call me.');
  await expect(editorOf(tablet)).toContainText('Dinner is in the oven. Bedtime');
});

test('words are formatted and linked; nothing in a note runs', async ({ open, backend }) => {
  const { id, folderId } = babysitterNote(backend);
  const notes = backend.store.table('notes');
  notes.update(id, {
    body: '<p>Door</p><script>top.ran = 1</script><img src="x" onerror="parent.ran = 1"><p><a href="javascript:parent.ran = 1">Key</a></p>',
    version: 7,
  });
  const page = await open(
    `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`,
  );
  await openNote(page);
  await expect(editorOf(page)).toContainText('Key');
  expect(await page.evaluate(() => Reflect.get(globalThis, 'ran'))).toBeUndefined();

  const seeOn = (name: string) =>
    expect(page.getByRole('button', { name, exact: true })).toHaveAttribute('aria-pressed', 'true');
  await editorOf(page).click();
  await press(page, 'Italic');
  await seeOn('Italic');
  await editorOf(page)
    .getByText('Door')
    .dblclick({ position: { x: 20, y: 12 } });
  await press(page, 'Bold');
  await seeOn('Bold');
  await expect.poll(() => notes.get(id)?.body).toContain('<strong>Door</strong>');
  await press(page, 'Link');
  await page.getByPlaceholder('Add a URL').fill('example.com/door');
  await press(page, 'Done');
  await expect.poll(() => notes.get(id)?.body).toMatch(/<a href="\/l\/[\w-]+"/);
  await editorOf(page)
    .getByText('Door')
    .click({ position: { x: 20, y: 12 } });
  await expect(page.getByRole('link', { name: 'https://example.com/door' })).toBeVisible();

  const { giveAnswer } = await holdAnswer(page, 'CreateShortUrl');
  await press(page, 'Link');
  await page.getByPlaceholder('Add text').fill('Cancelled');
  await page.getByPlaceholder('Add a URL').fill('example.com');
  await press(page, 'Done');
  await press(page, 'Cancel');
  const answered = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('createShortUrl')),
  );
  giveAnswer();
  await answered;

  await editorOf(page).evaluate((editor) => {
    const clipboardData = new DataTransfer();
    const svg = '<svg xmlns="http://www.w3.org/2000/svg"/>';
    clipboardData.setData('text/html', `<p>Map</p><img src="data:image/svg+xml,${encodeURIComponent(svg)}">`);
    editor.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  });
  await page.keyboard.type('Bye');
  await expect.poll(() => notes.get(id)?.body).toMatch(/Map.*<img src="\/storage.*Bye/);
  expect(notes.get(id)?.body).not.toContain('Cancelled');
});

test('the keyboard alone formats a note; what a reload cuts off is sent after it', async ({
  open,
  backend,
}) => {
  const { id, folderId } = babysitterNote(backend);
  const stored = () => backend.store.table('notes').get(id)?.body ?? '';
  const page = await open(
    `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`,
  );
  await openNote(page);
  await editorOf(page).click();
  await page.keyboard.press('Control+End');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Heading' })).toBeFocused();
  await page.keyboard.press('Enter');
  await page.keyboard.type('Evening');
  await expect.poll(stored).toContain('<h1>Evening</h1>');

  const isQuestion = (url: URL) => url.pathname.includes('graphql');
  await page.route(isQuestion, (route) => route.abort());
  await page.keyboard.type(' in the cellar');
  await expect(page.getByRole('alert')).toContainText('connection');
  await page.unrouteAll({ behavior: 'wait' });
  await page.reload();
  await expect.poll(stored).toContain('Evening in the cellar');
  await expect(editorOf(page)).toContainText('Evening in the cellar');
});

test('what was written without a connection joins what others have saved since, though nobody opens the note', async ({
  open,
  backend,
}) => {
  const { id, folderId, version } = babysitterNote(backend);
  const notes = backend.store.table('notes');
  const page = await open(
    `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`,
  );
  await openNote(page);
  await page.route(
    (url) => url.pathname.includes('graphql'),
    (route) => route.abort(),
  );
  await editorOf(page).click();
  await page.keyboard.press('Control+End');
  await page.keyboard.type(' Ring twice.');
  await expect(page.getByRole('alert')).toContainText('connection');
  const body = `<p>Hello Rose!</p>${notes.get(id)?.body}`;
  notes.update(id, { body, version: version + 1, editedById: 'person-sam' });
  await page.unrouteAll({ behavior: 'wait' });
  await page.goto(backend.url);
  await expect.poll(() => notes.get(id)?.body).toBe(body.replace('has a key.', 'has a key. Ring twice.'));
});

test('two tabs each keep what was written in them without a connection', async ({
  open,
  backend,
  context,
}) => {
  const { id, folderId } = babysitterNote(backend);
  const stored = () => backend.store.table('notes').get(id)?.body;
  const first = await open(
    `/folder?externalChatId=${backend.store.table('folders').get(folderId)?.externalChatId}`,
  );
  const second = await context.newPage();
  await second.goto(first.url());
  for (const tab of [first, second]) await openNote(tab);
  await context.route(
    (url) => url.pathname.includes('graphql'),
    (route) => route.abort(),
  );
  for (const [tab, text] of [
    [first, ' Ring twice.'],
    [second, ' Call Sam.'],
  ] as const) {
    await tab.bringToFront();
    await editorOf(tab).click();
    await tab.keyboard.press('Control+End');
    await tab.keyboard.type(text);
    await expect(tab.getByRole('alert')).toContainText('connection');
  }
  await first.close();
  await context.unrouteAll({ behavior: 'wait' });
  await second.reload();
  await expect(editorOf(second)).toContainText('Ring twice.');
  await expect(editorOf(second)).toContainText('Call Sam.');
  await expect.poll(stored).toMatch(/has a key\.( Ring twice\.| Call Sam\.){2}<\/p>$/);
});
