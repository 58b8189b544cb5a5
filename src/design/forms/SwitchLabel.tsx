import { Text } from '../primitives/Text';
import type { SpacingName } from '../theme/styleInputs';

interface SwitchLabelProps {
  variant: 'on' | 'off';
  label: string;
  marginLeft?: SpacingName;
}

export function SwitchLabel({ variant, label, marginLeft }: SwitchLabelProps) {
  const isOn = variant === 'on';
  return (
    <Text
      variant="metadata-m"
      fontWeight={isOn ? 'medium' : 'normal'}
      color={isOn ? 'primary' : 'greyDarkest'}
      marginLeft={marginLeft}
    >
      {label}
    </Text>
  );
}
