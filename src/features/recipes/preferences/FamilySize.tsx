import { type RouteProp, useRoute } from '@react-navigation/native';
import { CounterField } from '@/design/forms/CounterField';
import { Form } from '@/design/forms/Form';
import { FormSection } from '@/design/forms/FormSection';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { Box } from '@/design/primitives/Box';
import type { PreferenceSteps } from './preferenceSteps';
import { StepHeader } from './StepHeader';
import { useMealPlanPreferences } from './useMealPlanPreferences';
import { usePreferenceStep } from './usePreferenceStep';

export function FamilySize() {
  const { listId } = useRoute<RouteProp<PreferenceSteps, 'Family'>>().params;
  const { getMealPlanPreference } = useMealPlanPreferences(listId);
  const saved = {
    numberOfAdults: getMealPlanPreference('numberOfAdults', 2),
    numberOfChildren: getMealPlanPreference('numberOfChildren', 2),
  };
  const form = usePreferenceStep('Family', saved, (values) => values);
  return (
    <Form form={form}>
      <KeyboardScrollView>
        <Box marginHorizontal="l" rowGap="l">
          <StepHeader
            title="Family Size"
            subtitle="How many family members are you typically cooking for on a day to day?"
          />
          <FormSection title="Number Of Adults 13+">
            <CounterField name="numberOfAdults" />
          </FormSection>
          <FormSection title="Number Of Children Under 13">
            <CounterField name="numberOfChildren" />
          </FormSection>
        </Box>
      </KeyboardScrollView>
    </Form>
  );
}
