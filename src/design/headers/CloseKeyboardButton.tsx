import { Keyboard } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';

export function CloseKeyboardButton({ onPress }: { onPress?: (() => void) | undefined }) {
  const handlePress = () => {
    Keyboard.dismiss();
    onPress?.();
  };
  return (
    <Button onPress={handlePress}>
      <Box variant="basicRow" justifyContent="center">
        <Box marginRight="xxs">
          <Icon name="KeyboardDown" size={17} color="ctaPrimaryText" />
        </Box>
        <Text color="ctaPrimaryText" fontWeight="medium" maxFontSizeMultiplier={FontScale.Point1}>
          Done
        </Text>
      </Box>
    </Button>
  );
}
