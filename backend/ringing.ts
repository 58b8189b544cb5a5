import { memberIdsOf } from './access.ts';
import type { Context } from './context.ts';
import { addDays, DAY, MINUTE } from './dates/dates.ts';
import type { QueryUserFamilyDutiesArgs } from './types.generated.ts';

interface Shared {
  folderId: string | null;
  /** Who sees it from outside its folder. */
  invitedIds?: readonly string[];
}

/**
 * Reminders ring for the people in something. Children and pets have no account, and who has left its folder hears no
 * more of it: where nobody else is in it, they ring for whoever entered it.
 */
export function ringsForMaker(
  { store }: Pick<Context, 'store'>,
  personIds: readonly string[],
  { folderId, invitedIds = [] }: Shared,
): boolean {
  const accounts = store
    .table('people')
    .getAll(personIds)
    .filter(({ email }) => email !== null);
  if (accounts.length === 0 || !folderId) return accounts.length === 0;
  const present = [...memberIdsOf({ store }, folderId), ...invitedIds];
  return accounts.every(({ id }) => !present.includes(id));
}

/** Who names people and excludes nobody asks what rings for them. */
export const asksWhatRings = ({ userIds, excludedUserIds }: QueryUserFamilyDutiesArgs): boolean =>
  userIds.length > 0 && !excludedUserIds;

type Days = readonly [first: string, last: string];

/** When something may take place that rings within some days: each reminder looks as far ahead as it rings before. */
export const daysRingingIn = ([first, last]: Days, minutesBefore: readonly number[]): Days[] =>
  minutesBefore.map((minutes) => [
    addDays(first, Math.floor((minutes * MINUTE) / DAY)),
    addDays(last, Math.ceil((minutes * MINUTE) / DAY)),
  ]);
