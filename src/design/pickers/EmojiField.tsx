import { useNavigation } from '@react-navigation/native';
import { useController, useFormContext } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { BACKWARDS_COMPATIBILITY_EMOJI, TARVO_LOGO_SUBSTITUTE_EMOJI } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import type { TextVariant } from '../theme/variants';
import { usePickerResult } from './usePickerResult';

const EMPTY_SIZE = 20;

export interface EmojiFieldProps {
  name: string;
  textVariant?: TextVariant | undefined;
  /** Called instead of opening the picker. */
  onPress?: (() => void) | undefined;
  handleEmojiSelect?: ((emoji: string) => void) | undefined;
}

export function EmojiField({ name, textVariant = 'display-m', onPress, handleEmojiSelect }: EmojiFieldProps) {
  const navigation = useNavigation();
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const emoji: string = field.value ?? '';

  const claimResult = usePickerResult('selectEmoji', (picked) => {
    setValue(name, picked, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
    handleEmojiSelect?.(picked);
  });
  const handlePress = () => {
    Keyboard.dismiss();
    claimResult();
    if (onPress) onPress();
    else navigation.navigate('EmojiPicker');
  };

  return (
    <Button accessibilityLabel="Emoji" accessibilityValue={{ text: emoji }} onPress={handlePress}>
      <Box variant="basicRowTopAligned">
        {!emoji || emoji === BACKWARDS_COMPATIBILITY_EMOJI ? (
          <Icon name="Smile" size={EMPTY_SIZE} color="grey" />
        ) : emoji === TARVO_LOGO_SUBSTITUTE_EMOJI ? (
          <Icon name="TarvoLogoNoText" size={EMPTY_SIZE} />
        ) : (
          <Text variant={textVariant} marginRight="xxs">
            {emoji}
          </Text>
        )}
      </Box>
    </Button>
  );
}
