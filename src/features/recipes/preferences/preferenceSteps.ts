import type { Routes } from '@/core/navigation/routes';
import { reactiveMealPlanPreferencesFormConfig } from '@/core/state/reactiveVariables';
import type { GlyphName } from '@/design/icons/Icon';

export type StepName = 'Diet' | 'Allergies' | 'Dislikes' | 'Family';
export type PreferenceSteps = Record<StepName, Routes['Diet']>;

export const steps: readonly { name: StepName; icon: GlyphName }[] = [
  { name: 'Diet', icon: 'PlateUtensils' },
  { name: 'Allergies', icon: 'Peanut' },
  { name: 'Dislikes', icon: 'FaceSick' },
  { name: 'Family', icon: 'Family' },
];

type FormConfig = ReturnType<typeof reactiveMealPlanPreferencesFormConfig>[StepName];

/** Tells the bar above the steps how to save one of them, and whether it was changed. */
export const setMealPlanPreferencesFormConfig = (step: StepName, config: FormConfig) =>
  reactiveMealPlanPreferencesFormConfig({ ...reactiveMealPlanPreferencesFormConfig(), [step]: config });

interface Position {
  /** Of the current step. */
  index: number;
  isFirstSetup: boolean;
  isDirty: boolean;
}

export function saveLabel({ index, isFirstSetup, isDirty }: Position): string {
  if (!isFirstSetup || index === steps.length - 1) return 'Save';
  return index === 0 || isDirty ? 'Next' : 'Skip';
}
