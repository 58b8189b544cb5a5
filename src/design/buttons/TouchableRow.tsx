import { Icon } from '../icons/Icon';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { Box, type BoxProps } from '../primitives/Box';
import { Button, type ButtonProps } from './Button';

export interface TouchableRowProps extends Omit<ButtonProps, 'variant'> {
  /** The look of the row inside the button. */
  variant?: BoxProps['variant'];
  showChevron?: boolean | undefined;
  showLoadingIndicator?: boolean | undefined;
}

export function TouchableRow({
  variant = 'basicRow',
  showChevron = false,
  showLoadingIndicator = false,
  columnGap,
  children,
  ...props
}: TouchableRowProps) {
  return (
    <Button variant="default" marginHorizontal="none" borderRadius="none" {...props}>
      <Box
        variant={variant}
        alignSelf="stretch"
        justifyContent="space-between"
        padding="none"
        columnGap={columnGap}
      >
        {children}
        {showChevron && !showLoadingIndicator && <Icon name="ChevronRight" size={12} color="grey" />}
        {showLoadingIndicator && !showChevron && <ActivityIndicator alignment="flex-end" />}
      </Box>
    </Button>
  );
}
