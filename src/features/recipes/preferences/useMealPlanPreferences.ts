import { type MealPlanPreferenceDataFragment, usePreferencesQuery } from '@/graphql/operations.generated';

type Preference = Partial<MealPlanPreferenceDataFragment>;

/** What the family eats, as one meal plan knows it. */
export function useMealPlanPreferences(listId: string) {
  const { data, loading } = usePreferencesQuery({ variables: { listId } });
  const list = data?.list as { preference?: Preference | null } | null | undefined;
  const preference = list?.preference ?? undefined;
  return {
    /** Before the first answer nobody knows whether there are any. */
    isUnknown: loading && !data,
    preference,
    hasPreference: Object.values(preference ?? {}).some((value) => value !== null && value !== undefined),
    getMealPlanPreference: <Field extends keyof Preference>(
      field: Field,
      fallback: NonNullable<Preference[Field]>,
    ) => preference?.[field] ?? fallback,
  };
}
