import type { StyleProp, ViewStyle } from 'react-native';
import { Box } from '../primitives/Box';
import { Button, type ButtonProps } from './Button';

/** What a finger needs. */
const TOUCH_SIZE = 44;

interface SmallButtonProps extends Omit<ButtonProps, 'variant' | 'style' | 'width' | 'height' | 'hitSlop'> {
  /** Of what is seen. */
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** Looks smaller than the area that takes its presses, also in browsers, which don't know `hitSlop`. */
export function SmallButton({ size, style, children, ...props }: SmallButtonProps) {
  const edge = Math.min(0, (size - TOUCH_SIZE) / 2);
  return (
    <Box width={size} height={size}>
      <Button
        variant="unstyled"
        alignItems="center"
        justifyContent="center"
        borderRadius="iconButton"
        hitSlop={0}
        style={{ position: 'absolute', top: edge, right: edge, bottom: edge, left: edge }}
        {...props}
      >
        <Box width={size} height={size} alignItems="center" justifyContent="center" style={style}>
          {children}
        </Box>
      </Button>
    </Box>
  );
}
