import type { Context } from './context.ts';
import { addDays, DAY, MINUTE } from './dates/dates.ts';
import type { QueryUserFamilyDutiesArgs } from './types.generated.ts';

/**
 * Reminders ring for the people in something. Children and pets have no account: where nobody else is in it, they ring
 * for whoever entered it.
 */
export const ringsForMaker = ({ store }: Pick<Context, 'store'>, personIds: readonly string[]): boolean =>
  store
    .table('people')
    .getAll(personIds)
    .every(({ email }) => email === null);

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
