import { Pressable } from 'react-native';
import { Icon } from '@/design/icons/Icon';
import { Shape } from '@/design/primitives/Shape';

interface CheckListButtonProps {
  variant: 'circle' | 'square';
  isSelected: boolean;
  accessibilityLabel?: string;
  onPress: () => void;
}

export function CheckListButton({ variant, isSelected, accessibilityLabel, onPress }: CheckListButtonProps) {
  return (
    <Pressable
      role="checkbox"
      aria-label={accessibilityLabel}
      aria-checked={isSelected}
      onPress={onPress}
      hitSlop={10}
    >
      <Shape
        variant={variant}
        size={24}
        borderRadius="checkListBox"
        borderWidth={1}
        borderColor={isSelected ? 'greyLighter' : 'primary'}
        backgroundColor={isSelected ? 'greyLighter' : 'none'}
      >
        {isSelected && <Icon name="Check" size={12} color="white" />}
      </Shape>
    </Pressable>
  );
}
