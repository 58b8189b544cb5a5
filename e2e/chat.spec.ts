// The chat of a folder, written in by several at once.
import type { Locator, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, fillStore, logIn, logOut, test } from './app.ts';
import { findBarriers } from './barriers.ts';

const folderNamed = ({ store }: Backend, name: string) => {
  const folder = store
    .table('folders')
    .all()
    .find((entry) => entry.name.includes(name));
  if (!folder) throw new Error(`There is no folder ${name}`);
  return folder;
};
const chatPath = (backend: Backend, name: string) =>
  `/discussion?externalChatId=${folderNamed(backend, name).externalChatId}`;
const field = (page: Page) =>
  page.getByRole('textbox', { name: /^(Message|Reply)$/ }).locator('visible=true');
const message = (page: Page, text: string | RegExp) =>
  page.getByRole('group', { name: text }).locator('visible=true');
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

async function write(page: Page, ...texts: string[]): Promise<void> {
  for (const text of texts) {
    await field(page).fill(text);
    await field(page).press('Enter');
  }
}

/** What was written with this word in front, from top to bottom. */
async function textsOf(page: Page, word: string): Promise<string[]> {
  const all = page.getByText(new RegExp(`^${word} `)).locator('visible=true');
  const places = await all.evaluateAll((elements) =>
    elements.map((element) => [element.getBoundingClientRect().top, element.textContent ?? ''] as const),
  );
  return places.sort((a, b) => a[0] - b[0]).map(([, text]) => text);
}

/** Sam does something on another device. */
const asSam = (backend: Backend, folder: string, method: string, path: string, body?: object) =>
  fetch(`${backend.url}/chat/${folderNamed(backend, folder).externalChatId}/${path}`, {
    method,
    headers: { authorization: `Bearer ${signIn(backend, 'person-sam').access_token}` },
    body: body && JSON.stringify(body),
  });

async function choose(target: Locator, option: string): Promise<void> {
  await target.click({ button: 'right' });
  await button(target.page(), option).click();
}

test('what two write at once stands in the same order for both', async ({ open, openAs, backend }) => {
  const path = chatPath(backend, 'Home');
  const [noras, sams] = [await open(path), await openAs('sam', path)];
  for (const page of [noras, sams]) await expect(message(page, 'Who fetches Leo today?')).toBeVisible();
  await Promise.all([
    write(noras, 'Line n1', 'Line n2', 'Line n3', 'Line n4'),
    write(sams, 'Line s1', 'Line s2', 'Line s3', 'Line s4'),
  ]);
  const inOrder = async (page: Page) => (await textsOf(page, 'Line')).join();
  await expect.poll(async () => (await textsOf(noras, 'Line')).length).toBe(8);
  const order = await inOrder(noras);
  await expect.poll(() => inOrder(sams)).toBe(order);
  await sams.reload();
  await expect.poll(() => inOrder(sams)).toBe(order);
});

test('what is written without a connection goes out by itself, and what happened meanwhile comes in', async ({
  open,
  backend,
}) => {
  const page = await open(chatPath(backend, 'Home'));
  const plumber = message(page, 'The plumber comes');
  await expect(plumber).toBeVisible();
  await page.context().setOffline(true);
  await write(page, 'Away one', 'Away two');
  await expect(page.getByText('Waiting to be sent…')).toHaveCount(2);
  await fillStore(page);
  await write(page, 'Away three');
  await expect(page.getByText('Your storage is full: please keep the app open')).toBeVisible();
  const { id } = backend.store
    .table('messages')
    .where('text', 'The plumber comes tomorrow between 8 and 10')[0]!;
  const last = backend.store.table('messages').where('text', 'Who fetches Leo today?')[0]!;
  await asSam(backend, 'Home', 'POST', 'messages', { id: crypto.randomUUID(), text: 'Away from Sam' });
  await asSam(backend, 'Home', 'PUT', `messages/${id}`, { text: 'The plumber comes on Friday' });
  await asSam(backend, 'Home', 'DELETE', `messages/${last.id}`);
  await page.context().setOffline(false);
  await expect
    .poll(() => textsOf(page, 'Away'))
    .toEqual(['Away from Sam', 'Away one', 'Away two', 'Away three']);
  await expect(page.getByText('Waiting to be sent…')).toHaveCount(0);
  await expect(message(page, 'The plumber comes on Friday')).toBeVisible();
  await expect(page.getByText('This message was deleted')).toBeVisible();
});

test('a double tap on "Send" sends once, and the next words go into the field', async ({ open, backend }) => {
  const page = await open(chatPath(backend, 'Home'));
  await field(page).fill('On my way');
  await button(page, 'Send').dblclick();
  await page.keyboard.type('Ten minutes');
  await expect(field(page)).toHaveValue('Ten minutes');
  await expect(message(page, 'On my way')).toHaveCount(1);
});

test('a lost connection is told of once, and not over the newest message', async ({ open, backend }) => {
  const { externalChatId } = folderNamed(backend, 'Home');
  const page = await open(`/folder?externalChatId=${externalChatId}`);
  const newest = message(page, 'Who fetches Leo today?');
  const chat = page.getByRole('button', { name: 'Group chat' });
  await chat.click();
  await expect(newest).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'Groceries, Shopping list', exact: true }).click();
  const milk = page.getByRole('checkbox', { name: 'Milk' });
  await expect(milk).toBeVisible();
  await page.context().setOffline(true);
  await milk.click();
  await page.getByPlaceholder('Add item...').fill('Soap');
  await page.keyboard.press('Enter');
  const notice = page.getByRole('status');
  await expect(notice.getByText('What you have ticked, Soap')).toBeVisible();
  await expect(notice).toHaveCount(1);
  await page.goBack();
  await chat.click();
  const bottomOf = async () => {
    const { y = 0, height = 0 } = (await newest.boundingBox()) ?? {};
    return y + height;
  };
  const { y: noticeTop = 0 } = (await notice.boundingBox()) ?? {};
  await expect.poll(bottomOf).toBeLessThan(noticeTop);
});

test('two tabs each keep what was written in them without a connection', async ({ open, backend }) => {
  const path = chatPath(backend, 'Home');
  const tabs = [await open(path)];
  const [first] = tabs as [Page];
  tabs.push(await first.context().newPage());
  await tabs[1]?.goto(first.url());
  for (const tab of tabs) {
    await expect(message(tab, 'Who fetches Leo today?')).toBeVisible();
    await tab.route('**/chat/**', (route) => route.abort());
  }
  for (const [index, tab] of tabs.entries()) await write(tab, `Tab ${index}`);
  await tabs[1]?.close();
  await first.reload();
  await first.unrouteAll({ behavior: 'wait' });
  await expect.poll(() => textsOf(first, 'Tab')).toEqual(['Tab 0', 'Tab 1']);
  await expect(first.getByText('Waiting to be sent…')).toHaveCount(0);
  const sent = backend.store
    .table('messages')
    .all()
    .filter(({ text }) => text.startsWith('Tab '));
  expect(sent.map(({ text }) => text).sort()).toEqual(['Tab 0', 'Tab 1']);
});

test('a half-typed correction is still there after the way back', async ({ open, backend }) => {
  const page = await open(chatPath(backend, 'School'));
  await write(page, 'Lunsh at one');
  await choose(message(page, /Lunsh/), 'Edit');
  const correction = page.getByRole('textbox', { name: 'Edit message' });
  await correction.fill('Lunch');
  await page.goBack();
  await expect(correction).toBeHidden();
  await page.goForward();
  await expect(correction).toHaveValue('Lunch');
  await correction.fill('Lunch at one');
  await button(page, 'Save').click();
  await expect(message(page, /Lunch at one/)).toBeVisible();
});

test('a message whose answer is lost stands once, and one that is refused can be sent again', async ({
  open,
  backend,
}) => {
  const page = await open(chatPath(backend, 'Home'));
  await expect(message(page, 'Who fetches Leo today?')).toBeVisible();
  let tries = 0;
  await page.route('**/messages', async (route) => {
    if (route.request().method() !== 'POST') return route.continue();
    tries += 1;
    if (tries > 1) return route.continue();
    await route.fetch();
    await route.abort();
  });
  await write(page, 'Only once');
  await expect.poll(() => tries, { timeout: 10_000 }).toBe(2);
  await expect(page.getByText('Waiting to be sent…')).toHaveCount(0);
  await expect(message(page, 'Only once')).toHaveCount(1);
  await page.unrouteAll({ behavior: 'wait' });

  await page.route('**/messages', (route) =>
    route.request().method() === 'POST' ? route.fulfill({ status: 400, json: {} }) : route.continue(),
  );
  await write(page, 'Try me');
  await expect(page.getByText('Not sent')).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await page.reload();
  await button(page, 'Try Again').click();
  await expect(page.getByText('Not sent')).toHaveCount(0);
  await expect(message(page, 'Try me')).toHaveCount(1);
  await expect.poll(() => backend.store.table('messages').where('text', 'Try me')).toHaveLength(1);
});

test('a reply stands under its message, is told of, and shows who has read what', async ({
  open,
  openAs,
  backend,
}) => {
  const path = chatPath(backend, 'Home');
  const [noras, sams] = [await open(path), await openAs('sam', path)];
  await write(noras, 'Milk is out');
  await choose(message(sams, 'Milk is out'), 'Reply');
  await expect(sams.getByRole('heading', { name: 'Replying to Milk is out' })).toBeVisible();
  await write(sams, 'I get some');
  await expect(noras.getByText('New reply to “Milk is out”')).toBeVisible();
  await expect(message(noras, 'I get some')).toHaveCount(0);
  const rows = noras.getByRole('listitem').locator('visible=true');
  await expect(rows.first()).toContainText('Nora added Rose');
  await expect(rows.last()).toContainText('Milk is out');
  await button(noras, '1 reply').click();
  await expect(noras.getByRole('heading', { name: 'Replying to Milk is out' })).toBeVisible();
  await expect(message(noras, 'I get some')).toBeVisible();
  expect(await findBarriers(noras)).toEqual([]);
  await expect(sams.getByRole('img', { name: 'Read by Nora' })).toBeVisible();
  await button(noras, 'Home').click();
  await expect(noras.getByText('New reply to “Milk is out”')).toHaveCount(0);
  await message(noras, 'Milk is out').press('Enter');
  await button(noras, 'React with 👍').click();
  await button(sams, 'Home').click();
  await expect(button(sams, '👍 Nora')).toBeVisible();
});

test('who has scrolled up keeps the place while others write, and sees what they write themselves', async ({
  open,
  backend,
}) => {
  const say = (text: string) =>
    asSam(backend, 'Health', 'POST', 'messages', { id: crypto.randomUUID(), text });
  for (let count = 1; count <= 24; count += 1) await say(`Line ${count}`);
  const page = await open(chatPath(backend, 'Health'));
  await expect(message(page, 'Sam: Line 24')).toBeInViewport();
  await message(page, 'Sam: Line 24').hover();
  await page.mouse.wheel(0, -3000);
  await expect(message(page, 'Sam: Line 24')).not.toBeInViewport();
  const places = () => textsOf(page, 'Line');
  const before = await places();
  await say('Unseen');
  await expect.poll(places).toEqual(before);
  await write(page, 'My answer');
  await expect(message(page, 'Nora: My answer')).toBeInViewport();
});

test('files go out with their message, and open as what they are; a failed one keeps it back', async ({
  open,
  openAs,
  backend,
}) => {
  const path = chatPath(backend, 'School');
  const page = await open(path);
  const dropped = async (name: string, mimeType: string, content: string) => {
    const transfer = await page.evaluateHandle(
      ([fileName, type, text]) => {
        const data = new DataTransfer();
        data.items.add(new File([text ?? ''], fileName ?? '', { type }));
        return data;
      },
      [name, mimeType, content],
    );
    await field(page).dispatchEvent('drop', { dataTransfer: transfer });
  };
  await expect(page.getByRole('img', { name: 'picnic.webp' })).toBeVisible();
  await page.route('**/storage/**', (route) =>
    route.request().method() === 'PUT' ? route.fulfill({ status: 403 }) : route.continue(),
  );
  await dropped('trip.pdf', 'application/pdf', '%PDF-1.4 the trip');
  await expect(page.getByText('Not uploaded')).toBeVisible();
  await write(page, 'The form');
  await expect(message(page, 'The form')).toHaveCount(0);
  await page.unrouteAll({ behavior: 'wait' });
  await button(page, 'Try Again').click();
  await expect(page.getByText('Not uploaded')).toHaveCount(0);
  await expect(button(page, 'Send')).toBeEnabled();
  await page.reload();
  await expect(page.getByText('trip.pdf')).toBeVisible();
  await expect(field(page)).toHaveValue('The form');
  await button(page, 'Send').click();

  const sams = await openAs('sam', path);
  const opened = sams.context().waitForEvent('request', (request) => request.isNavigationRequest());
  await sams.getByRole('link', { name: /trip\.pdf/ }).click();
  const file = await fetch((await opened).url());
  expect([file.headers.get('content-type'), await file.text()]).toEqual([
    'application/pdf',
    '%PDF-1.4 the trip',
  ]);

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add a photo or file').click();
  await button(page, 'Photo or video').click();
  const unknown = { name: 'IMG_1.HEIC', mimeType: '', buffer: Buffer.from('ftypheic') };
  await (await chooser).setFiles([unknown, { ...unknown, name: 'torn.jpg', mimeType: 'image/jpeg' }]);
  await button(page, 'Send').click();
  for (const name of ['IMG_1.HEIC', 'torn.jpg'])
    await expect(sams.getByRole('link', { name: new RegExp(name) })).toBeVisible();
});

test('who is removed from a folder leaves its chat and hears nothing more', async ({
  page,
  open,
  backend,
}) => {
  const heard: string[] = [];
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Network.enable');
  cdp.on('Network.webSocketFrameReceived', ({ response }) => heard.push(response.payloadData));
  await open(chatPath(backend, 'Health'));
  await expect(page.getByText('Say hello!')).toBeVisible();
  const { id } = folderNamed(backend, 'Health');
  const token = signIn(backend, 'person-sam').access_token;
  const say = (text: string) =>
    asSam(backend, 'Health', 'POST', 'messages', { id: crypto.randomUUID(), text });
  await say('Not for long');
  await expect(message(page, 'Not for long')).toBeVisible();
  const remove =
    'mutation ($input: DestroyUserDiscussionInput!) { destroyUserDiscussion(input: $input) { deleted } }';
  await ask(backend, token, remove, { input: { discussionId: id, userIds: ['person-nora'] } });
  await say('Secret');
  await expect(field(page)).toHaveCount(0);
  const isTold = (text: string) => heard.some((frame) => frame.includes(text));
  expect([isTold('Not for long'), isTold('Secret')]).toEqual([true, false]);
});

test('who signs in after somebody else writes under the own name, and finds what they left themselves', async ({
  open,
  backend,
}) => {
  const path = chatPath(backend, 'Home');
  const page = await open(path);
  await expect(message(page, 'Who fetches Leo today?')).toBeVisible();
  await page.route('**/chat/**', () => {});
  await write(page, 'Nora was here');
  await field(page).fill('For nobody else');
  await button(page, 'Back').click();
  await logOut(page);
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await logIn(page, 'Rose');
  await page.getByRole('button', { name: 'Inbox' }).click();
  await page.getByRole('button', { name: 'Sam: Who fetches Leo today?' }).click();
  await expect(field(page)).toHaveValue('');
  await write(page, 'Rose here');
  await expect(message(page, 'Rose: Rose here')).toBeVisible();
  const authorsOf = (text: string) =>
    backend.store
      .table('messages')
      .where('text', text)
      .map(({ personId }) => personId);
  await expect.poll(() => authorsOf('Rose here')).toEqual(['person-rose']);
  expect(authorsOf('Nora was here')).toEqual([]);

  await button(page, 'Back').click();
  await logOut(page);
  await logIn(page, 'Nora');
  await expect.poll(() => authorsOf('Nora was here')).toEqual(['person-nora']);
  await page.goto(`${backend.url}${path}`);
  await expect(field(page)).toHaveValue('For nobody else');
});

test('the newest message stays in sight however the phone is held', async ({ open, backend }) => {
  const page = await open(chatPath(backend, 'Home'));
  const long = 'that takes more lines on a phone that stands than on one that lies. '.repeat(3);
  await write(page, ...Array.from({ length: 8 }, (_, index) => `Line ${index} ${long}`));
  const newest = message(page, /: Line 7/);
  await expect(newest).toBeInViewport({ ratio: 1 });
  for (const [width, height] of [
    [844, 390],
    [390, 844],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect(newest).toBeInViewport({ ratio: 1 });
  }
});
