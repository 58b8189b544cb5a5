import { useReactiveSettings } from '@/core/state/settings';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import type { StepKey } from './useHasPendingSteps';

interface SuggestionProps {
  suggestionKey: StepKey;
  title: string;
  description: string;
  ctaText: string;
  /** Without it, a step is done once nobody is asked to take it. */
  completed?: boolean;
  onPress: () => void;
}

/** A first step, ticked when it is done. */
export function Suggestion({
  suggestionKey,
  title,
  description,
  ctaText,
  completed,
  onPress,
}: SuggestionProps) {
  const { suggestions } = useReactiveSettings('calendar');
  const isDone = completed ?? !suggestions?.includes(suggestionKey);
  return (
    <Button accessibilityLabel={isDone ? `${title}, done` : title} onPress={onPress}>
      <Box alignSelf="stretch" alignItems="flex-start">
        <Box variant="basicRow" marginBottom="xs" marginLeft="xxxs" marginTop="xxxs">
          {/* Beside a title of two lines, the shadow would be as high as both. */}
          <Box>
            <BoxShadow variant="strong" borderRadius="avatarXSmall">
              <Shape variant="circle" size={30} backgroundColor={isDone ? 'ctaPrimaryButton' : 'white'}>
                <Icon name="Check" size={16} color="white" />
              </Shape>
            </BoxShadow>
          </Box>
          <Text
            flex={1}
            variant="headline-m"
            fontWeight="bold"
            marginLeft="s"
            textDecorationLine={isDone ? 'line-through' : 'none'}
          >
            {title}
          </Text>
        </Box>
        <Text marginBottom="xs">{description}</Text>
        <Text color="ctaPrimaryText">{ctaText}</Text>
      </Box>
    </Button>
  );
}
