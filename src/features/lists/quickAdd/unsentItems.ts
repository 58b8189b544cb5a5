import { makeVar } from '@apollo/client';
import { deleteItemSync, getItemSync, setItemSync } from '@/core/state/storage';
import type { NewListItem } from './useAddListItem';

const KEY = 'lists/unsent';

/** What couldn't be added yet. It is stored too, so that neither a reload nor an empty battery loses it. */
export const reactiveUnsentItems = makeVar<readonly NewListItem[]>([]);

function keep(items: readonly NewListItem[]): void {
  reactiveUnsentItems(items);
  try {
    if (items.length > 0) setItemSync(KEY, JSON.stringify(items));
    else deleteItemSync(KEY);
  } catch (error) {
    console.warn('What is unsent stays in memory only', error);
  }
}

export const keepUnsentItem = (item: NewListItem): void => keep([...reactiveUnsentItems(), item]);

export const dropUnsentItem = ({ idempotencyKey }: NewListItem): void =>
  keep(reactiveUnsentItems().filter((item) => item.idempotencyKey !== idempotencyKey));

export function recallUnsentItems(): void {
  try {
    reactiveUnsentItems(JSON.parse(getItemSync(KEY) ?? '[]'));
  } catch (error) {
    console.warn('What was unsent is unreadable', error);
  }
}
