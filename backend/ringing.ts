import type { Context } from './context.ts';

/**
 * Reminders ring for the people in something. Children and pets have no account: where nobody else is in it, they ring
 * for whoever entered it.
 */
export const ringsForMaker = ({ store }: Pick<Context, 'store'>, personIds: readonly string[]): boolean =>
  store
    .table('people')
    .getAll(personIds)
    .every(({ email }) => email === null);
