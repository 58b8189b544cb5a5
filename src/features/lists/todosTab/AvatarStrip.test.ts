import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import { renderScreen } from '@/testing/renderScreen';
import { AvatarStrip } from './AvatarStrip';

it('begins with the user, always keeps somebody and lets go of who has left', async () => {
  const { user, userId } = await renderScreen(AvatarStrip);
  const chosen = () => getSettingsValue('todosScreen').userIds;
  const press = async (name: string) => user.click(await screen.findByRole('checkbox', { name }));
  await expect.poll(chosen).toEqual([userId]);

  await press('Nora');
  expect(chosen()).toEqual([userId]);
  await press('Unassigned');
  expect(chosen()).toEqual([userId, 'unassigned']);
  await press('Nora');
  expect(chosen()).toEqual(['unassigned']);

  saveSettingsFields('todosScreen', { userIds: ['somebody who left', 'unassigned'] });
  await expect.poll(chosen).toEqual(['unassigned']);
  saveSettingsFields('todosScreen', { userIds: ['somebody who left'] });
  await expect.poll(chosen).toEqual([userId]);
});
