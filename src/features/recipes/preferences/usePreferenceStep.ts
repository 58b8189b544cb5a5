import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import { useKeepChanges } from '@/design/forms/useKeepChanges';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { MealPlanPreferenceInput } from '@/graphql/operations.generated';
import { type PreferenceSteps, type StepName, setMealPlanPreferencesFormConfig } from './preferenceSteps';
import { useUpdateMealPlanPreference } from './useUpdateMealPlanPreference';

/** The form of one step. It begins with what is saved, also when that arrives late, but never undoes what was typed. */
export function usePreferenceStep<Values extends FieldValues>(
  step: StepName,
  saved: Values,
  toInput: (values: Values) => MealPlanPreferenceInput,
  complete = (values: Values) => values,
) {
  const { listId } = useRoute<RouteProp<PreferenceSteps, StepName>>().params;
  const isFocused = useIsFocused();
  const form = useForm<Values>({ defaultValues: saved as DefaultValues<Values> });
  const { isDirty } = form.formState;
  useKeepChanges(isDirty);
  const { handleUpdateMealPlanPreference } = useUpdateMealPlanPreference();
  const sayNotSaved = useNotSavedNotice();

  const beginAnew = useEffectEvent(() => {
    if (!isDirty) form.reset(saved);
  });
  const key = JSON.stringify(saved);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other values are the reason
  useEffect(() => beginAnew(), [key]);

  const register = useEffectEvent(() =>
    setMealPlanPreferencesFormConfig(step, {
      isDirty,
      submit: () => {
        const values = complete(form.getValues());
        const before = toInput(form.formState.defaultValues as Values);
        form.reset(values);
        handleUpdateMealPlanPreference(listId, toInput(values), before).catch(sayNotSaved);
      },
    }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: each is a reason to tell it again
  useEffect(() => void register(), [isFocused, isDirty]);
  return form;
}
