import type { ReactNode } from 'react';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { FLOATING_FOOTER_BUTTON_HEIGHT } from '../footerSizes';

interface FloatingFooterButtonProps {
  accessibilityLabel: string;
  /** Without one the button is round. */
  label?: string | undefined;
  isLabelFirst?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** The icon. */
  children: ReactNode;
}

export function FloatingFooterButton({
  accessibilityLabel,
  label,
  isLabelFirst = false,
  disabled = false,
  onPress,
  children,
}: FloatingFooterButtonProps) {
  return (
    <Button
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      disabledOpacity={0.7}
      height={FLOATING_FOOTER_BUTTON_HEIGHT}
      width={label === undefined ? FLOATING_FOOTER_BUTTON_HEIGHT : undefined}
      paddingHorizontal={label === undefined ? 'none' : 's'}
      borderRadius="pillButton"
      style={{ backgroundColor: colorWithOpacity({ color: 'primary', opacity: 0.65 }) }}
      onPress={onPress}
    >
      <Box variant="basicRow" columnGap="xs" flexDirection={isLabelFirst ? 'row-reverse' : 'row'}>
        {children}
        {label === undefined ? null : (
          <Text color="white" fontWeight="medium">
            {label}
          </Text>
        )}
      </Box>
    </Button>
  );
}
