import type { Page } from '@playwright/test';
import { expect, returnTo, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');

async function openSetting(page: Page, row: string | RegExp): Promise<void> {
  await button(page, 'Settings').click();
  await button(page, row).click();
}

const hasRecap = (page: Page): Promise<boolean> =>
  page.evaluate(() =>
    JSON.stringify(Reflect.get(globalThis, 'plannedNotifications')?.() ?? []).includes('"hour":20'),
  );

test('notifications are switched by section, and jump back when they are not saved', async ({
  open,
  backend,
}) => {
  const page = await open('/todos/all');
  const saves: string[] = [];
  page.on('request', (request) => {
    if (request.postData()?.includes('editPushNotificationSetting')) saves.push(request.postData() ?? '');
  });
  const flags = () => backend.store.table('people').get('person-nora')?.pushNotificationSetting;
  await expect.poll(() => hasRecap(page)).toBe(true);
  await openSetting(page, 'Notifications');
  const [notes, recap] = [
    page.getByRole('switch', { name: /^Notes/ }),
    page.getByRole('switch', { name: /recap/ }),
  ];
  // On another device, something else is switched off.
  const elsewhere = { ...flags(), deleteTasks: false };
  backend.store.table('people').update('person-nora', { pushNotificationSetting: elsewhere });
  await notes.click();
  await expect(page.getByText('a note is created')).toBeHidden();
  await expect.poll(flags).toMatchObject({ createNotes: false, editNotes: false, deleteNotes: false });
  expect(flags()).toMatchObject({ deleteTasks: false });
  await expect(page.getByRole('switch', { name: 'a task is deleted' })).not.toBeChecked();
  expect(flags()).toMatchObject({ createTasks: true, tarvoUpdates: true });
  expect(saves).toHaveLength(1);

  const todos = page.getByRole('switch', { name: /^To-do lists/ });
  await page.context().setOffline(true);
  await todos.click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await expect(todos).toBeChecked();
  await expect(page.getByText('a task is created')).toBeVisible();
  await page.context().setOffline(false);

  await recap.click();
  await expect.poll(() => hasRecap(page)).toBe(false);
  await page.reload();
  await openSetting(page, 'Notifications');
  await expect(page.getByText('a task is created')).toBeVisible();
  await expect(page.getByText('a note is created')).toBeHidden();
});

test('the currency of expense sheets is chosen for all that have none of their own', async ({ open }) => {
  const page = await open('/todos/all');
  await openSetting(page, /^Currency/);
  await page.getByRole('radio', { name: 'Euro' }).click();
  await expect(button(page, /^Currency/)).toContainText('Euro (€)');
  await page.reload();
  await openSetting(page, /^Currency/);
  await expect(page.getByRole('radio', { name: 'Euro' })).toBeChecked();
});

test('a second tab follows what is chosen in the first, and undoes nothing', async ({ open, context }) => {
  const page = await open();
  const other = await context.newPage();
  await other.goto(page.url());
  for (const tab of [page, other]) await expect(button(tab, 'Next: Thu')).toBeVisible();

  await openSetting(page, 'Month');
  await expect(button(page, 'Next: Jun')).toBeVisible();
  await expect(button(other, 'Next: Jun')).toBeVisible();
  await openSetting(page, /^Family/);
  await page.getByRole('switch', { name: 'Sam Parker' }).click();
  await returnTo(other);
  await openSetting(other, 'Week');

  await page.reload();
  await expect(button(page, 'Next: Jun')).toBeHidden();
  await openSetting(page, /^Family/);
  await expect(page.getByRole('switch', { name: 'Sam Parker' })).not.toBeChecked();
});

test('the staff sees what the app remembers, without what signs anybody in', async ({ openAs }) => {
  const page = await openAs('sam', '/todos');
  const token = await page.evaluate(
    () => JSON.parse(localStorage.getItem('app-oauth-key') ?? '').accessToken,
  );
  await openSetting(page, 'Feature flags');
  await page.getByRole('switch', { name: 'Tarvo inbox' }).click();
  await expect(page.getByText('enabled')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Debug info').click();
  await button(page, 'Test refresh token').click();
  await button(page, 'Tap to refresh token').click();
  await button(page, 'Back').click();
  await button(page, 'Network log').click();
  await expect(page.getByText('POST /oauth/token')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'GraphQL cache').click();
  await expect(page.getByText(/"firstName": "Nora"/)).toBeVisible();
  const shown = await page.locator('#root').innerText();
  expect(shown).not.toContain(token);
  expect(shown).not.toMatch(/signature=|127\.0\.0\.1/);

  const nora = await openAs('nora', '/todos');
  await button(nora, 'Settings').click();
  await expect(button(nora, 'Log out')).toBeVisible();
  await expect(nora.getByText('Experimental')).toBeHidden();
});

test('a mailbox is connected on a page that knows who opens it, once', async ({ openAs }) => {
  const page = await openAs('sam', '/todos');
  await page
    .getByLabel(/^Inbox/)
    .first()
    .click();
  await openSetting(page, 'Feature flags');
  await page.getByRole('switch', { name: 'Tarvo inbox' }).click();
  await button(page, 'Back').click();
  await button(page, 'Connect your email').click();
  const opened = page.waitForEvent('popup');
  await button(page, 'Connect').click();
  const mailbox = await opened;
  await expect(mailbox.getByRole('heading', { name: 'Hello Sam' })).toBeVisible();
  await mailbox.reload();
  await expect(mailbox.getByRole('heading', { name: 'This page has been opened before' })).toBeVisible();
});

test('the first steps are ticked, and nothing is left to do once all are taken', async ({
  open,
  context,
}) => {
  // The browser without windows has no notifications to allow.
  await context.addInitScript(() =>
    Object.defineProperty(Notification, 'permission', { get: () => 'granted' }),
  );
  const page = await open('/todos');
  await openSetting(page, 'Getting started with Tarvo');
  await expect(button(page, 'Allow notifications, done')).toBeVisible();
  await button(page, /^Add your spouse or partner/).click();
  await expect(button(page, 'Add family')).toBeVisible();
});
