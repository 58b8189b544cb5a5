import { randomUUID } from 'node:crypto';
import type { Context } from './context.ts';
import type { ActivityRecord } from './records.ts';

interface Deed extends Pick<ActivityRecord, 'folderId' | 'actionType' | 'itemType' | 'verb' | 'movedToId'> {
  itemName: string;
  itemId?: string | null;
  listId?: string | null;
  /** Whom it is about, when somebody else has done it. */
  actorId?: string;
}

const KEPT = 500;
/** Who goes on within this time does it in one go. */
const PAUSE_MS = 5 * 60 * 1000;

/** Tells the members of a folder in their feed what somebody has done, be it the same to several things. */
export function noteActivity({ store, viewer, now }: Context, ...deeds: Deed[]): void {
  const [deed] = deeds;
  if (!deed) return;
  const { itemId: _, itemName: __, listId = null, actorId = viewer.id, ...what } = deed;
  const activities = store.table('activities');
  const all = activities.where('folderId', deed.folderId);
  const time = now();
  const items = deeds.map(({ itemId = null, itemName: name }) => ({ id: randomUUID(), itemId, name }));

  const isSameGo = (before: ActivityRecord) =>
    before.actorId === viewer.id &&
    before.listId === listId &&
    before.actionType === deed.actionType &&
    before.itemType === deed.itemType &&
    time.getTime() - Date.parse(before.createdAt) < PAUSE_MS;
  const last = listId ? all.findLast(({ actorId }) => actorId === viewer.id) : undefined;
  // What somebody has read or liked stays what it was.
  if (last && isSameGo(last) && last.readBy.length === 0 && last.reactions.length === 0) {
    const ids = new Set(items.map(({ itemId }) => itemId));
    const others = last.items.filter(({ itemId }) => !itemId || !ids.has(itemId));
    activities.update(last.id, { items: [...others, ...items], createdAt: time.toISOString() });
    return;
  }
  activities.put({
    id: randomUUID(),
    actorId,
    listId,
    items,
    createdAt: time.toISOString(),
    readBy: actorId === viewer.id ? [] : [viewer.id],
    reactions: [],
    ...what,
  });
  for (const { id } of all.slice(0, Math.max(0, all.length + 1 - KEPT))) activities.delete(id);
}
