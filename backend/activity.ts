import { randomUUID } from 'node:crypto';
import type { Context } from './context.ts';
import type { ActivityRecord } from './records.ts';

type Deed = Pick<ActivityRecord, 'folderId' | 'actionType' | 'itemType' | 'itemName'> &
  Partial<Pick<ActivityRecord, 'itemId' | 'listId'>>;

const KEPT = 500;

/** Tells the members of a folder in their feed what somebody has done. */
export function noteActivity({ store, viewer, now }: Context, deed: Deed): void {
  const activities = store.table('activities');
  activities.put({
    id: randomUUID(),
    actorId: viewer.id,
    itemId: null,
    listId: null,
    createdAt: now().toISOString(),
    readBy: [],
    reactions: [],
    ...deed,
  });
  const all = activities.where('folderId', deed.folderId);
  for (const { id } of all.slice(0, Math.max(0, all.length - KEPT))) activities.delete(id);
}
