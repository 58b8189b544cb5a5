import { Analytics } from '@/core/reporting/analytics';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { promptSuggestions, type Tip } from './promptTips';

interface PromptSuggestionProps extends Tip {
  promptType: StackItemTypeEnum;
  onPress: () => void;
}

export function PromptSuggestion({ promptType, header, body, onPress }: PromptSuggestionProps) {
  return (
    <Button
      alignItems="stretch"
      backgroundColor="white"
      borderWidth={1}
      borderColor="greyLight"
      borderRadius="promptSuggestionCard"
      padding="m"
      onPress={() => {
        Analytics.track('tap_prompt_suggestion', { promptType });
        onPress();
      }}
    >
      <Box rowGap="xxs">
        <Box variant="basicRow" justifyContent="space-between" columnGap="s">
          <Text fontWeight="medium" fullWidth>
            {header || `Tip to start your ${getReadableToolType(promptType).toLowerCase()}`}
          </Text>
          <Icon name="LightbulbOn" size={20} />
        </Box>
        <Text variant="subtext" color="greyDarkest">
          {body ? `Try typing: ${body}` : (promptSuggestions[promptType] ?? '')}
        </Text>
      </Box>
    </Button>
  );
}
