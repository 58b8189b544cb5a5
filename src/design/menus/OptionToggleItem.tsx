import { leadsAway } from '@/platform/focus/arrows';
import { TouchableRow } from '../buttons/TouchableRow';
import { Shape } from '../primitives/Shape';
import { Text } from '../primitives/Text';

export interface OptionToggleItemProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** One choice of several inside a popover. */
export function OptionToggleItem({ label, selected, onPress }: OptionToggleItemProps) {
  return (
    <TouchableRow
      accessibilityRole="radio"
      aria-checked={selected}
      {...leadsAway}
      paddingHorizontal="s"
      paddingVertical="xxs"
      onPress={onPress}
    >
      <Shape variant="circle" size={18} borderWidth={1} borderColor="neutralGrey">
        {selected ? <Shape variant="circle" size={12} backgroundColor="ctaPrimaryButton" /> : null}
      </Shape>
      <Text
        variant="subtext"
        fontWeight="medium"
        numberOfLines={1}
        ellipsizeMode="tail"
        fullWidth
        marginLeft="xs"
      >
        {label}
      </Text>
    </TouchableRow>
  );
}
