import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { renderScreen } from '@/testing/renderScreen';
import { FolderOptions } from './FolderOptions';

test('tiles of one height have cropped photos, until both are chosen anew', async () => {
  const close = vi.fn();
  const { user } = await renderScreen(() => <FolderOptions onPressCloseDrawer={close} />);
  const choose = async (row: string, option: string) => {
    await user.click(screen.getByRole('button', { name: new RegExp(`^${row}`) }));
    await user.click(await screen.findByRole('button', { name: option }));
    await expect.poll(() => screen.queryByRole('button', { name: option })).toBeNull();
  };
  await saveLocalSettings({ dashboard: { ...getSettingsValue('dashboard'), findTabView: 'tools' } });

  const folders = () => getSettingsValue('dashboard').folders;
  const sortBy = 'most_recent';
  await choose('Folder cover photo size', 'Original');
  await expect.poll(folders).toEqual({ layout: 'flexible', photoSize: 'original', sortBy });
  await choose('Folder height', 'Fixed');
  await expect.poll(folders).toEqual({ layout: 'fixed', photoSize: '16:9', sortBy });
  const photoSize = screen.getByRole('button', { name: /^Folder cover photo size/ });
  await expect.poll(() => photoSize).toHaveProperty('disabled', true);
  await choose('Folder height', 'Flexible');
  await expect.poll(folders).toEqual({ layout: 'flexible', photoSize: '16:9', sortBy });
  expect(getSettingsValue('dashboard').findTabView).toBe('tools');
  await expect.poll(() => close.mock.calls).toHaveLength(3);
});
