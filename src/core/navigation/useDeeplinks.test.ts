import { expect, test } from 'vitest';
import {
  reactiveAuthenticated,
  reactiveCurrentUserId,
  reactiveInviteToken,
} from '@/core/state/reactiveVariables';
import { handleInviteToken, recallInvite, takeUpInvite } from './useDeeplinks';

async function signIn(person: string): Promise<void> {
  reactiveAuthenticated(true);
  reactiveCurrentUserId(person);
  await takeUpInvite();
}

test('an invitation is for whoever signs in next, and then for nobody else', async () => {
  await recallInvite();
  handleInviteToken('https://tarvo.example/?token=garden');
  await expect.poll(() => JSON.stringify(localStorage)).toContain('garden');

  await signIn('ann');
  expect(reactiveInviteToken()).toBe('garden');
  reactiveAuthenticated(false);
  await signIn('bob');
  expect(reactiveInviteToken()).toBeUndefined();
  reactiveAuthenticated(false);
  await signIn('ann');
  expect(reactiveInviteToken()).toBe('garden');
});
