import { beforeEach, expect, it } from 'vitest';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { setItem } from '@/core/state/storage';
import { readItemNames, save } from './itemNameStore';

beforeEach(() => {
  localStorage.clear();
  reactiveCurrentUserId('7');
});

it('adds names to those of a folder, also when two saves overlap', async () => {
  await save(['Eggs', 'Bread'], 'CheckList', 'home');
  await Promise.all([
    save(['Milk', 'Eggs'], 'CheckList', 'home'),
    save(['milk'], 'CheckList', 'home'),
    save(['Tent'], 'CheckList', 'trip'),
    save(['Call the bank'], 'TaskList', 'home'),
  ]);
  expect(await readItemNames('CheckList', 'home')).toEqual(['Eggs', 'Bread', 'Milk', 'milk']);
  expect(await readItemNames('CheckList', 'trip')).toEqual(['Tent']);
  expect(await readItemNames('ShoppingList', 'home')).toEqual(['Call the bank']);
  expect(await readItemNames('CheckList', undefined)).toEqual([]);
});

it('starts afresh when the stored text cannot be read', async () => {
  await setItem('app/autocomplete/checklist', '{"home": ["Eg');
  expect(await readItemNames('CheckList', 'home')).toEqual([]);
  await save(['Milk'], 'CheckList', 'home');
  expect(await readItemNames('CheckList', 'home')).toEqual(['Milk']);
});
