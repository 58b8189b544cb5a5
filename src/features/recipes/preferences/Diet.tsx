import { type RouteProp, useRoute } from '@react-navigation/native';
import { useWatch } from 'react-hook-form';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { CheckBox } from '@/design/forms/CheckBox';
import { Icon } from '@/design/icons/Icon';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { spacing } from '@/design/theme/tokens';
import { dietOptions } from './dietOptions';
import type { PreferenceSteps } from './preferenceSteps';
import { StepHeader } from './StepHeader';
import { useMealPlanPreferences } from './useMealPlanPreferences';
import { usePreferenceStep } from './usePreferenceStep';

export function Diet() {
  const { listId } = useRoute<RouteProp<PreferenceSteps, 'Diet'>>().params;
  const { getMealPlanPreference } = useMealPlanPreferences(listId);
  const saved = { diet: getMealPlanPreference('diet', ['classic']) };
  const form = usePreferenceStep('Diet', saved, ({ diet }) => ({ diet }));
  const chosen = useWatch({ control: form.control, name: 'diet' });
  const { bottom } = usePlatformInsets();
  return (
    <FlatList
      role="radiogroup"
      data={dietOptions}
      extraData={chosen}
      keyExtractor={({ id }) => id}
      contentContainerStyle={{ paddingHorizontal: spacing.l, paddingBottom: bottom }}
      ListHeaderComponent={
        <StepHeader
          title="Family Diet"
          subtitle="Select the best option that describes your family's eating habits?"
        />
      }
      renderItem={({ item: { id, title, subtitle, icon, iconWidth = 20 } }) => (
        <TouchableRow
          accessibilityRole="radio"
          aria-checked={chosen.includes(id)}
          alignItems="stretch"
          columnGap="m"
          paddingVertical="s"
          onPress={() => form.setValue('diet', [id], { shouldDirty: true })}
        >
          <Box
            width={48}
            height={48}
            alignItems="center"
            justifyContent="center"
            borderWidth={1}
            borderColor="greyLight"
            borderRadius="formFieldGroup"
          >
            <Icon name={icon} width={iconWidth} height={20} />
          </Box>
          <Box flex={1}>
            <Text fontWeight="medium">{title}</Text>
            <Text variant="metadata-m">{subtitle}</Text>
          </Box>
          <CheckBox selected={chosen.includes(id)} />
        </TouchableRow>
      )}
    />
  );
}
