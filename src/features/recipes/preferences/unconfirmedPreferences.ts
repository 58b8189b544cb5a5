import type { MealPlanPreferenceInput } from '@/graphql/operations.generated';

/** By meal plan: what was saved on this device and hasn't been confirmed yet. */
const unconfirmed = new Map<string, readonly MealPlanPreferenceInput[]>();

const FIELDS = ['diet', 'allergies', 'dislikes', 'numberOfAdults', 'numberOfChildren'] as const;

const fieldsOf = (record: object | null | undefined): MealPlanPreferenceInput =>
  Object.fromEntries(
    FIELDS.map((field) => [field, (record as MealPlanPreferenceInput | undefined)?.[field]]).filter(
      ([, value]) => value !== null && value !== undefined,
    ),
  );

/**
 * Steps are saved while earlier ones are still on their way, so each save carries those too. What is confirmed stays
 * out: the server's record may be newer by then.
 */
export function rememberPreferences(listId: string, values: MealPlanPreferenceInput) {
  unconfirmed.set(listId, [...(unconfirmed.get(listId) ?? []), values]);
  return {
    /** The record to send, given what the server has. */
    mergeInto(stored: object | null | undefined) {
      const carried = unconfirmed.get(listId) ?? [];
      const confirm = () =>
        unconfirmed.set(
          listId,
          (unconfirmed.get(listId) ?? []).filter((sent) => !carried.includes(sent)),
        );
      return { record: Object.assign(fieldsOf(stored), ...carried) as MealPlanPreferenceInput, confirm };
    },
  };
}
