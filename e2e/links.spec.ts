import { ask, signIn } from '../backend/testing.ts';
import { expect, logIn, test } from './app.ts';

test('an invitation that is opened before the login is asked about once', async ({ page, backend }) => {
  const nora = signIn(backend, 'person-nora').access_token;
  const [folder] = backend.store.table('folders').where('name', '🏕️ Camping last summer');
  const invite = await ask<{ createInviteToken: { inviteToken: { url: string } } }>(
    backend,
    nora,
    'mutation ($input: CreateInviteTokenInput!) { createInviteToken(input: $input) { inviteToken { url } } }',
    { input: { discussionIds: [folder?.id] } },
  );
  await page.goto(invite.data.createInviteToken.inviteToken.url);
  await page.goto(backend.url);
  await logIn(page, 'Rose');
  await expect(page.getByText('Nora Parker has invited you to folders in Tarvo')).toBeVisible();
  await page.getByRole('button', { name: 'Decline invite' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('navigation')).toBeVisible();
  await expect(page.getByText('Nora Parker has invited you')).toBeHidden();
});

test('a link that is opened before the login leads to its list after it', async ({ page, backend }) => {
  const [list] = backend.store.table('lists').where('name', 'Groceries');
  const folder = backend.store.table('folders').get(list?.folderId);
  await page.goto(`${backend.url}/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await logIn(page, 'Nora');
  await expect(page.getByRole('checkbox', { name: 'Bananas' })).toBeVisible();
});

test('a link whose list comes late opens nothing over what somebody types', async ({
  open,
  backend,
  page,
}) => {
  const [chores] = backend.store.table('lists').where('name', 'Chores');
  const folder = backend.store.table('folders').get(chores?.folderId);
  const hasGoneOn = Promise.withResolvers<void>();
  await page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes(`"listId":"${chores?.id}"`)) await hasGoneOn.promise;
    await route.fallback();
  });
  await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${chores?.id}`);
  await page.getByRole('button', { name: 'Groceries, Shopping list' }).click();
  const field = page.getByPlaceholder('Add item...');
  await field.fill('Butter');
  const late = page.waitForResponse(
    (answer) => answer.request().postData()?.includes(`${chores?.id}`) ?? false,
  );
  hasGoneOn.resolve();
  await (await late).finished();
  await field.press('Enter');
  await expect(page.getByRole('checkbox', { name: 'Butter' })).toBeVisible();
});

test('a link to a list that is gone says so in its folder, and blames nobody', async ({ open, backend }) => {
  const [folder] = backend.store.table('folders').where('name', '🎒 School');
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=gone`);
  await expect(page.getByText("It isn't there anymore.")).toBeVisible();
  await expect(page.getByText('Warning')).toHaveCount(0);
});

test('a folder that was out of reach opens once somebody has let one in', async ({ openAs, backend }) => {
  const [folder] = backend.store.table('folders').where('name', '🎒 School');
  const memberships = backend.store.table('memberships');
  const sams = memberships.where('personId', 'person-sam').find(({ folderId }) => folderId === folder?.id);
  if (!sams) throw new Error("Sam isn't in the folder");
  memberships.delete(sams.id);
  const path = `/folder?externalChatId=${folder?.externalChatId}`;
  const page = await openAs('sam', path);
  await expect(page.getByRole('navigation')).toBeVisible();
  const stored = () => page.evaluate(() => localStorage.getItem('apollo-cache-persist'));
  await expect.poll(stored).toContain(folder?.externalChatId);
  memberships.put(sams);
  await page.goto(`${backend.url}${path}`);
  await expect(page.getByRole('button', { name: '+ Add tool' })).toBeVisible();
});
