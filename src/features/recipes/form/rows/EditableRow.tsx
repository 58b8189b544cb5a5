import type { ReactNode } from 'react';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box, type BoxProps } from '@/design/primitives/Box';
import type { ColorInput } from '@/design/theme/colorMaths';

interface EditableRowProps extends BoxProps {
  /** Shows the mark of a row that can be carried. */
  draggable?: boolean | undefined;
  dragHandleHeight?: number;
  dragHandleWidth?: number;
  dragHandleColor?: ColorInput;
  deleteButtonSize?: number;
  deleteButtonColor?: ColorInput;
  onPressDelete?: (() => void) | undefined;
  children: ReactNode;
}

/** A row that people type into, carry to another place or delete. */
export function EditableRow({
  draggable = false,
  dragHandleHeight = 11,
  dragHandleWidth = 10,
  dragHandleColor = 'grey',
  deleteButtonSize = 20,
  deleteButtonColor = 'grey',
  onPressDelete,
  children,
  ...layout
}: EditableRowProps) {
  return (
    <Box variant="basicRow" height="100%" columnGap="s" backgroundColor="white" {...layout}>
      {draggable && (
        <Icon
          name="DragHandleCondensedSkinny"
          width={dragHandleWidth}
          height={dragHandleHeight}
          color={dragHandleColor}
        />
      )}
      <Box flex={1}>{children}</Box>
      {onPressDelete && (
        <Button accessibilityLabel="Delete" hitSlop={12} onPress={onPressDelete}>
          <Icon name="XCloseCircle" size={deleteButtonSize} color={deleteButtonColor} />
        </Button>
      )}
    </Box>
  );
}
