// An app tells where an item was dropped by its index among the items it shows, and not whether those include done ones.
import type { Context } from '../../context.ts';
import type { Store } from '../../storage/store.ts';

const shown = new WeakMap<Store, Map<string, readonly string[]>>();
/** Another device of the same person may show the list in another way. */
const keyOf = ({ viewer, chainId }: Context, listId: string) => `${chainId ?? viewer.id} ${listId}`;

/** Remembers the statuses that an app has just asked for. */
export function rememberShown(context: Context, listId: string, statuses: readonly string[]): void {
  const lists = shown.get(context.store) ?? new Map();
  shown.set(context.store, lists.set(keyOf(context, listId), statuses));
}

export const isShown = (context: Context, listId: string, status: string): boolean =>
  (shown.get(context.store)?.get(keyOf(context, listId)) ?? ['pending']).includes(status);
