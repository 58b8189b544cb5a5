import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';

interface SelectedColorProps {
  /** Of the item itself. */
  primaryColor: string;
  /** Of its folder. */
  secondaryColor: string;
  size?: number;
}

export const SelectedColor = ({ primaryColor, secondaryColor, size = 20 }: SelectedColorProps) => (
  <Box variant="basicRow" padding="xxxs">
    <Shape
      variant="semiCircleLeft"
      size={size}
      backgroundColor={secondaryColor}
      borderColor={secondaryColor}
      borderWidth={1}
    />
    <Shape
      variant="semiCircleRight"
      size={size}
      backgroundColor={primaryColor}
      borderColor={primaryColor}
      borderWidth={1}
    />
  </Box>
);

interface SelectedColorButtonProps extends SelectedColorProps {
  active: boolean;
  onPress: () => void;
}

export const SelectedColorButton = ({ active, onPress, ...colors }: SelectedColorButtonProps) => (
  <Button
    accessibilityLabel="Color"
    aria-expanded={active}
    hitSlop={10}
    borderRadius="pillButton"
    backgroundColor={active ? 'whiteDarkest' : 'white'}
    onPress={onPress}
  >
    <SelectedColor {...colors} />
  </Button>
);
