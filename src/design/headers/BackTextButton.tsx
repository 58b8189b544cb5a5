import { FontScale } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { touchMargin } from '../buttons/TextButton';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { useGoBack } from './useGoBack';

interface BackTextButtonProps {
  label: string;
  /** Instead of going back. */
  onPress?: (() => void) | undefined;
}

export function BackTextButton({ label, onPress }: BackTextButtonProps) {
  const goBack = useGoBack();
  return (
    <Box maxWidth="100%">
      <Button onPress={onPress ?? goBack} accessibilityLabel={label ? undefined : 'Back'} {...touchMargin}>
        <Box variant="basicRow" columnGap="xxs" maxWidth="100%">
          <Icon name="ChevronLeftFat" size={17} color="ctaPrimaryText" style={{ flexShrink: 0 }} />
          <Text
            color="ctaPrimaryText"
            fontWeight="medium"
            numberOfLines={1}
            flexShrink={1}
            maxFontSizeMultiplier={FontScale.Point1}
          >
            {label}
          </Text>
        </Box>
      </Button>
    </Box>
  );
}
