import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import type { ColorInput } from '../theme/colorMaths';
import { hexColorFromThemeColor } from '../theme/colorMaths';

interface CheckBoxProps {
  selected?: boolean | undefined;
  color?: ColorInput | undefined;
  selectedColor?: ColorInput | undefined;
  size?: number | undefined;
}

export function CheckBox({ selected, color = 'softBlack', selectedColor = color, size = 24 }: CheckBoxProps) {
  if (selected) return <Icon name="CheckedSquare2" size={size} color={selectedColor} />;
  return (
    <Box
      width={size}
      height={size}
      borderWidth={1.25}
      borderRadius="tagChip"
      style={{ borderColor: hexColorFromThemeColor(color) }}
    />
  );
}
