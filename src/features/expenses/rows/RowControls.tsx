import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Shape } from '@/design/primitives/Shape';
import { spacing } from '@/design/theme/tokens';
import { expenseRows } from '../expenseRows';
import type { ExpenseRow } from '../expenseSheet';
import { ROW_HEIGHT } from './RowLayout';

export const CONTROL_ICON_SIZE = 24;
const HALF = CONTROL_ICON_SIZE / 2;

const controls = {
  'add-above': { icon: 'PlusCircleFilled', label: 'Add a row above', bottom: ROW_HEIGHT - HALF },
  'add-below': { icon: 'PlusCircleFilled', label: 'Add a row below', bottom: -HALF },
  delete: { icon: 'MinusCircleFilled', label: 'Delete this row', bottom: ROW_HEIGHT / 2 - HALF },
} as const;

interface ControlItemProps {
  variant: keyof typeof controls;
  onPress: () => void;
}

function ControlItem({ variant, onPress }: ControlItemProps) {
  const { width } = useWindowDimensions();
  const { icon, label, bottom } = controls[variant];
  const left = variant === 'delete' ? width - spacing.l - HALF : width / 2 - CONTROL_ICON_SIZE;
  return (
    <Button
      position="absolute"
      left={left}
      bottom={bottom}
      // The half that hangs out of the row can't be touched on every device.
      hitSlop={HALF}
      accessibilityLabel={label}
      onPress={onPress}
    >
      <Shape variant="circle" size={CONTROL_ICON_SIZE} backgroundColor="white">
        <Icon name={icon} size={CONTROL_ICON_SIZE} color="softBlack" />
      </Shape>
    </Button>
  );
}

interface RowControlsProps {
  listId: string;
  item: ExpenseRow;
  index: number;
}

/** Over the edges of the active row. */
export function RowControls({ listId, item, index }: RowControlsProps) {
  const add = (from: string, sortOrder: number) => {
    Analytics.track('expense_row_added', { from });
    expenseRows.send({ listId, name: '', amount: 0, sortOrder });
  };
  return (
    <>
      <ControlItem variant="add-above" onPress={() => add('plus_control_top', index)} />
      <ControlItem variant="add-below" onPress={() => add('plus_control_bottom', index + 1)} />
      <ControlItem variant="delete" onPress={() => emitEvent('showDeleteExpenseRowConfirmation', item)} />
    </>
  );
}
