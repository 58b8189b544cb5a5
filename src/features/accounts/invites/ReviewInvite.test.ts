import { randomUUID } from 'node:crypto';
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { tellChange } from '@/core/data/changes';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { ReviewInvite } from './ReviewInvite';

const EXPIRED = 'For user security, invites expire after 72 hours. Request a new invite and try again.';
const GONE = 'This invite link is no longer available.';

type Fetch = typeof fetch;

async function openInvite(
  status: 'pending' | 'accepted',
  createdAt = new Date(),
  line = (network: Fetch): Fetch => network,
) {
  const backend = await startTestBackend();
  globalThis.fetch = line(globalThis.fetch);
  const { store } = backend.service;
  const token = randomUUID();
  const people = store.table('people').all();
  const sender = people.find(({ firstName }) => firstName === 'Rose')!;
  const folder = store
    .table('folders')
    .put({ ...store.table('folders').all()[0]!, id: 'garden', name: '🌱 Garden' });
  store.table('memberships').put({
    ...store.table('memberships').all()[0]!,
    id: 'rose-garden',
    folderId: folder.id,
    personId: sender.id,
  });
  store.table('invites').put({
    id: 'invite',
    token,
    senderId: sender.id,
    folderIds: [folder.id],
    status,
    createdAt: createdAt.toISOString(),
  });
  reactiveInviteToken(token);
  const view = await renderScreen(ReviewInvite, { as: 'Nora', opens: ['Dashboard'], backend });
  const isMember = () =>
    store
      .table('memberships')
      .where('folderId', folder.id)
      .some(({ personId }) => personId === view.userId);
  return { ...view, isMember };
}

test('an accepted invitation opens its folders and is not shown again', async () => {
  const { user, isMember } = await openInvite('pending');
  await screen.findByText('Rose Parker has invited you to folders in Tarvo');
  expect(screen.getByText('Garden')).toBeTruthy();
  await user.click(screen.getByRole('button', { name: 'Accept invite' }));
  await screen.findByText('Dashboard');
  expect(isMember()).toBe(true);
});

test('an invitation that got no answer opens once there is one', async () => {
  let isOffline = true;
  await openInvite('pending', new Date(), (network) => (address, init) => {
    const isInvite = String(init?.body).includes('InviteByToken');
    return isOffline && isInvite ? Promise.reject(new TypeError('Failed to fetch')) : network(address, init);
  });
  await screen.findByText('Please check your connection and try again.');
  isOffline = false;
  tellChange();
  await screen.findByText('Rose Parker has invited you to folders in Tarvo');
});

test.each([
  ['accepted', new Date(), GONE],
  ['pending', new Date(Date.now() - 73 * 3_600_000), EXPIRED],
] as const)('an invitation that is over says why (%s)', async (status, createdAt, reason) => {
  await openInvite(status, createdAt);
  await screen.findByText(reason);
});
