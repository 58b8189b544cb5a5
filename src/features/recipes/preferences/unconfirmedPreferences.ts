import { mergeLists } from '@/core/data/mergeLists';
import type { MealPlanPreferenceInput } from '@/graphql/operations.generated';

type Preferences = Readonly<MealPlanPreferenceInput>;

interface Change {
  values: Preferences;
  /** What the form showed before; none for what is taken over as a whole. */
  before?: Preferences | undefined;
}

/** By meal plan: what was saved on this device and hasn't been confirmed yet. */
const unconfirmed = new Map<string, readonly Change[]>();

/** Lists that people add to, and take from. */
const LISTS: readonly string[] = ['allergies', 'dislikes'];

const isEmpty = (stored: object | null | undefined) =>
  Object.entries(stored ?? {}).every(
    ([name, value]) => name === '__typename' || name === 'id' || value == null,
  );

/** What a change says, over the preferences that the server has. The first ones are saved as they were shown. */
function touched({ values, before }: Change, stored: Preferences, isFirst: boolean): Preferences {
  if (!before || isFirst) return values;
  const fields = Object.entries(values) as [keyof Preferences, unknown][];
  return Object.fromEntries(
    fields
      .filter(([field, value]) => JSON.stringify(value) !== JSON.stringify(before[field]))
      .map(([field, value]) => {
        const [then, now] = [before[field], stored[field]].map((list) => (list ?? []) as string[]);
        return [field, LISTS.includes(field) ? mergeLists(then!, value as string[], now!) : value];
      }),
  );
}

/**
 * Steps are saved while earlier ones are still on their way, so each save carries those too. What is confirmed stays
 * out: the server's record may be newer by then.
 */
export function rememberPreferences(listId: string, change: Change) {
  unconfirmed.set(listId, [...(unconfirmed.get(listId) ?? []), change]);
  return {
    /** What to send, given what the server has. */
    mergeInto(stored: Preferences | null | undefined) {
      const carried = unconfirmed.get(listId) ?? [];
      const confirm = () =>
        unconfirmed.set(
          listId,
          (unconfirmed.get(listId) ?? []).filter((sent) => !carried.includes(sent)),
        );
      const record: MealPlanPreferenceInput = {};
      for (const sent of carried)
        Object.assign(record, touched(sent, { ...stored, ...record }, isEmpty(stored)));
      return { record, confirm };
    },
  };
}
