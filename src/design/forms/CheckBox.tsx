import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import type { ColorInput } from '../theme/colorMaths';
import { hexColorFromThemeColor } from '../theme/colorMaths';

/** The glyph has a margin around its square; ticked and empty boxes are of one size. */
const GLYPH_SCALE = 4 / 3;

interface CheckBoxProps {
  selected?: boolean | undefined;
  color?: ColorInput | undefined;
  selectedColor?: ColorInput | undefined;
  size?: number | undefined;
}

export function CheckBox({ selected, color = 'softBlack', selectedColor = color, size = 24 }: CheckBoxProps) {
  if (selected)
    return (
      <Box width={size} height={size} alignItems="center" justifyContent="center">
        <Icon name="CheckedSquare2" size={size * GLYPH_SCALE} color={selectedColor} />
      </Box>
    );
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
