import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import type { ColorInput } from '@/design/theme/colorMaths';

interface HeaderButtonsProps {
  color?: ColorInput | undefined;
  /** Left out when there is nowhere to edit. */
  onPressEdit?: (() => void) | undefined;
  onPressClose: () => void;
}

export const HeaderButtons = ({ color, onPressEdit, onPressClose }: HeaderButtonsProps) => (
  <Box variant="basicRow" marginTop="negative-s" marginRight="negative-s">
    {onPressEdit && (
      <Button variant="iconOnly" accessibilityLabel="Edit" onPress={onPressEdit}>
        <Icon name="Pen" size={16} color={color} />
      </Button>
    )}
    <Button variant="iconOnly" accessibilityLabel="Close" onPress={onPressClose}>
      <Icon name="XCloseBold" size={14} color={color} />
    </Button>
  </Box>
);
