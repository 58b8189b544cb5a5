import { type RouteProp, useRoute } from '@react-navigation/native';
import { Form } from '@/design/forms/Form';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TagsInputField } from '@/design/forms/TagsInputField';
import { Box } from '@/design/primitives/Box';
import type { PreferenceSteps } from './preferenceSteps';
import { StepHeader } from './StepHeader';
import { useMealPlanPreferences } from './useMealPlanPreferences';
import { usePreferenceStep } from './usePreferenceStep';

interface TagsStepProps {
  step: 'Allergies' | 'Dislikes';
  field: 'allergies' | 'dislikes';
  title: string;
  subtitle: string;
  example: string;
}

/** On phones a press on the bar above leaves the field as it is, with what was typed last. */
const addTyped = ({ tags, tagsInput }: { tags: string[]; tagsInput: string }) => ({
  tags: [...tags, tagsInput.trim()].filter(Boolean),
  tagsInput: '',
});

/** A list of what somebody can't or won't eat. */
function TagsStep({ step, field, title, subtitle, example }: TagsStepProps) {
  const { listId } = useRoute<RouteProp<PreferenceSteps, typeof step>>().params;
  const { getMealPlanPreference } = useMealPlanPreferences(listId);
  const saved = { tags: getMealPlanPreference(field, []), tagsInput: '' };
  const form = usePreferenceStep(step, saved, ({ tags }) => ({ [field]: tags }), addTyped);
  return (
    <Form form={form}>
      <KeyboardScrollView>
        <Box marginHorizontal="l">
          <StepHeader title={title} subtitle={subtitle} />
          <TagsInputField
            name="tags"
            accessibilityLabel={title}
            placeholderText="Type one ingredient at a time"
            submitButtonLabel="Add"
            tagsPlaceholderText={example}
            paddingHorizontal="m"
          />
        </Box>
      </KeyboardScrollView>
    </Form>
  );
}

export const Allergies = () => (
  <TagsStep
    step="Allergies"
    field="allergies"
    title="Family Allergies"
    subtitle="Does your family currently have any allergies?"
    example="Example: Gluten"
  />
);

export const Dislikes = () => (
  <TagsStep
    step="Dislikes"
    field="dislikes"
    title="Family Dislikes"
    subtitle="Are their any foods your family dilikes?"
    example="Example: Mushrooms"
  />
);
