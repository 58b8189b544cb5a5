import type { Page } from '@playwright/test';
import { newPerson } from '../backend/people.ts';
import type { Backend } from '../backend/server.ts';
import { expect, loseAnswer, now, returnTo, test } from './app.ts';

const FAMILY = '/family';
const FOLDERS = '/householdplans';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');

/** Somebody with an account who shares nothing with the demo family yet. */
function addPat({ store }: Backend): void {
  const account = { email: 'pat@example.com', emailConfirmed: true, onboarded: true };
  store.table('people').put(newPerson(now(), { id: 'pat', firstName: 'Pat', lastName: 'Lind', ...account }));
}

function shareHome({ store }: Backend, personId: string): void {
  const memberships = store.table('memberships');
  const home = store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Home'));
  const [membership] = memberships.where('folderId', home?.id ?? '');
  if (membership) memberships.put({ ...membership, id: `home-${personId}`, personId });
}

test('a pet gets a profile once, keeps its typed name while others change it, and leaves for good', async ({
  open,
  openAs,
  backend,
}) => {
  const page = await open(FAMILY);
  const rexes = () => backend.store.table('people').where('firstName', 'Rex');
  await expect(button(page, /^Leo Parker/)).toContainText('Profile only');
  await button(page, 'Add family').click();
  await page.getByRole('radio', { name: /^Profile only/ }).click();
  await button(page, 'Next').click();
  await page.getByLabel('First name').fill('Rex');
  await page.getByLabel('Last name').fill('Parker');
  await button(page, 'Select all folders').click();
  await expect(button(page, 'Save')).toBeEnabled();
  await button(page, 'Clear selected folders').click();
  await page.getByRole('checkbox', { name: /Home/ }).click();
  await loseAnswer(page, 'createProfileUser', 2);
  await button(page, 'Save').click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await button(page, 'Save').dblclick();
  await expect(button(page, /^Rex Parker/)).toContainText('1 folder');
  expect(rexes()).toHaveLength(1);

  await button(page, /^Rex Parker/).click();
  await page.getByLabel('First name').fill('Rexy');
  await button(page, 'Remove: Home').click();
  await expect(button(page, 'Add: Home')).toBeVisible();
  const sam = await openAs('sam', FAMILY);
  await button(sam, /^Rex Parker/).click();
  await sam.getByLabel('Last name').fill('Lee');
  await button(sam, 'Save').click();
  await expect(page.getByLabel('Last name')).toHaveValue('Lee');
  await expect(page.getByLabel('First name')).toHaveValue('Rexy');
  await button(page, 'Save').click();
  await expect(button(page, /^Rexy Lee/)).toContainText('0 folders');

  await button(page, /^Rexy/).click();
  const question = page.getByRole('dialog', { name: 'Are you sure?' });
  await button(page, 'Delete profile').click();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();
  await button(page, 'Delete profile').click();
  await question.getByRole('button', { name: 'Delete profile' }).click();
  await expect(button(page, 'Add family')).toBeVisible();
  await expect(button(page, /^Rexy/)).toBeHidden();
  expect(backend.store.table('people').where('firstName', 'Rexy')).toEqual([]);
});

test('the owner of a folder gives it to somebody and takes it back; others are not offered that', async ({
  open,
  openAs,
  backend,
}) => {
  addPat(backend);
  shareHome(backend, 'pat');
  const page = await open(FAMILY);
  const rose = await openAs('rose', FOLDERS);
  const school = button(rose, /^School(, unread)?$/);
  await expect(button(rose, /^Home(, unread)?$/)).toBeVisible();
  await button(page, /^Rose/).click();
  await loseAnswer(page, 'inviteGuestUsers');
  const answer = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('inviteGuestUsers')),
  );
  await button(page, 'Add: School').click();
  await expect(school).toBeVisible();
  await answer;
  await button(page, 'Remove: School').click();
  await expect(school).toBeHidden();
  await button(page, 'Back').click();

  // Whoever shares nothing else is out of reach from then on.
  await button(page, /^Pat/).click();
  await button(page, 'Remove: Home').click();
  // Nothing else holds them.
  await button(page, 'Remove Pat').click();
  await expect(button(page, 'Add family')).toBeVisible();
  await expect(button(page, /^Pat/)).toBeHidden();
  shareHome(backend, 'pat');
  await returnTo(page);
  await button(page, /^Pat/).click();
  await expect(button(page, 'Remove: Home')).toBeVisible();

  const maya = await openAs('maya', FAMILY);
  await button(maya, /^Rose/).click();
  await expect(maya.getByText('Manage folders this person can see and edit')).toBeVisible();
  await expect(maya.getByText('Home', { exact: true })).toBeVisible();
  await expect(button(maya, /^Remove/)).toHaveCount(0);
});

test('an invitation by link opens its folders once', async ({ open, openAs, backend, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  addPat(backend);
  const page = await open(FAMILY);
  const share = async () => {
    await button(page, 'Add family').click();
    await button(page, 'Next').click();
    await page.getByRole('checkbox', { name: /Home/ }).click();
    await page.getByRole('checkbox', { name: /School/ }).click();
    await button(page, 'Share invite link').click();
    await expect(page.getByText('Copied')).toBeVisible();
    await button(page, 'OK').click();
    return page.evaluate(() => navigator.clipboard.readText());
  };
  const link = await share();

  const pat = await openAs('pat', FAMILY);
  const join = async (text: string) => {
    await pat.getByLabel('Invite link').fill(text);
    await button(pat, 'Join').click();
  };
  await button(pat, 'Join family').click();
  await join('https://example.com/');
  await pat.context().setOffline(true);
  await join(link);
  await expect(pat.getByText('Invitation not opened')).toBeVisible();
  await pat.context().setOffline(false);
  await expect(pat.getByText('Nora Parker has invited you to folders in Tarvo')).toBeVisible();
  await button(pat, 'Accept invite').click();
  await expect(button(pat, 'School')).toBeVisible();
  await expect(button(pat, 'Home')).toBeVisible();

  await pat.goto(link);
  await expect(pat.getByText('This invite link is no longer available.')).toBeVisible();
});

test('who has no folder yet makes one on the way to a child, whose name stays typed', async ({
  openAs,
  backend,
}) => {
  addPat(backend);
  const page = await openAs('pat', FAMILY);
  await button(page, 'Add family').click();
  await page.getByRole('radio', { name: /^Profile only/ }).click();
  await button(page, 'Next').click();
  await page.getByLabel('First name').fill('Mia');
  await page.getByLabel('Last name').fill('Lind');
  await button(page, 'New folder').click();
  await page.getByPlaceholder('Add a folder name').fill('Home');
  await button(page, 'Save').click();
  await page.getByRole('checkbox', { name: /Home/ }).click();
  await button(page, 'Save').click();
  await expect(button(page, /^Mia Lind/)).toContainText('1 folder');
});
