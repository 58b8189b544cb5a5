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
  await logIn(page, 'Rose');
  await expect(page.getByText('Nora Parker has invited you to folders in Tarvo')).toBeVisible();
  await page.getByRole('button', { name: 'Decline invite' }).click();
  await expect(page.getByRole('tablist')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(page.getByText('Nora Parker has invited you')).toBeHidden();
});

test('a link that is opened before the login leads to its list after it', async ({ page, backend }) => {
  const [list] = backend.store.table('lists').where('name', 'Groceries');
  const folder = backend.store.table('folders').get(list?.folderId);
  await page.goto(`${backend.url}/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await logIn(page, 'Nora');
  await expect(page.getByRole('checkbox', { name: 'Bananas' })).toBeVisible();
});
