import { useFormContext } from 'react-hook-form';
import { Analytics } from '@/core/reporting/analytics';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { useSubmitForm } from '@/design/forms/Form';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const OPTIONS: readonly { icon: GlyphName; iconWidth: number; text: string }[] = [
  { icon: 'PotDinner', iconWidth: 25, text: 'Help me find Dinner ideas' },
  { icon: 'Salad', iconWidth: 20, text: 'Help me find Lunch ideas' },
  { icon: 'FriedEgg', iconWidth: 20, text: 'Help me find Breakfast ideas' },
  { icon: 'Cookie', iconWidth: 20, text: 'Help me find Baking ideas' },
];

/** Prompts that are sent by one tap. */
export function QuickOptions({ promptFieldName }: { promptFieldName: string }) {
  const { setValue } = useFormContext();
  const submit = useSubmitForm();
  const send = (text: string) => {
    Analytics.track('tap_prompt_suggestion', { promptType: 'MealPlan', quickOption: true });
    setValue(promptFieldName, text);
    submit();
  };
  return (
    <Box rowGap="s">
      <Text textAlign="center" fontWeight="medium" marginBottom="xs">
        Or Try These Quick Options
      </Text>
      {OPTIONS.map(({ icon, iconWidth, text }) => (
        <TouchableRow
          key={text}
          disableFeedback
          showChevron
          columnGap="s"
          padding="m"
          borderWidth={1}
          borderColor="greyLight"
          borderRadius="promptSuggestionCard"
          onPress={() => send(text)}
        >
          <Box width={25} alignItems="center">
            <Icon name={icon} width={iconWidth} height={20} />
          </Box>
          <Text fullWidth>{text}</Text>
        </TouchableRow>
      ))}
    </Box>
  );
}
