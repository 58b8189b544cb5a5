import { memo, type ReactNode, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { formatCurrency } from '@/core/money/currency';
import { reactiveActiveExpenseRowId } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { TextField, type TextFieldProps } from '@/design/forms/TextField';
import { Ellipsis } from '@/design/headers/Ellipsis';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import { type ExpenseRow, isEntryRow } from '../expenseSheet';
import { RowControls } from './RowControls';
import { ROW_HEIGHT, RowLayout } from './RowLayout';
import type { RowDrafts } from './rowDrafts';
import { useRowEditing } from './useRowEditing';

const MOST_DIGITS = 15;

interface RowProps {
  listId: string;
  item: ExpenseRow;
  index: number;
  currency: string;
  drafts: RowDrafts;
  amountFieldWidth: number;
  /** Its controls show. */
  isActive: boolean;
  isDragging: boolean;
  disableEditing: boolean;
}

export const Row = memo(function Row({
  listId,
  item,
  index,
  currency,
  drafts,
  amountFieldWidth,
  isActive,
  isDragging,
  disableEditing,
}: RowProps) {
  const { texts, enter, typeName, typeAmount, leaveName, leaveAmount } = useRowEditing({
    listId,
    item,
    index,
    currency,
    drafts,
  });
  const isRaised = isActive || isDragging;
  const isEntry = isEntryRow(item);
  const field = { textVariant: 'subtext', editable: !disableEditing, onFocus: enter } as const;
  const symbol = (
    <Text variant="subtext" marginRight="s" color={texts.amount ? 'softBlack' : 'placeholderTextColor'}>
      {formatCurrency(0, currency)[0]}
    </Text>
  );
  return (
    <Box height={ROW_HEIGHT} backgroundColor="white">
      <Box flex={1} flexDirection="row" marginRight="l">
        <Handle item={item} isRaised={isRaised} disabled={disableEditing} />
        <RowLayout
          rightMinWidth={amountFieldWidth}
          borderColor={isRaised ? 'softBlack' : undefined}
          borderBottomWidth={isEntry || isRaised ? 1 : 0}
          left={
            <Field
              {...field}
              name={`name-${item.id}`}
              aria-label="Description"
              placeholder="Add description"
              value={texts.name}
              onChangeText={typeName}
              onBlur={leaveName}
            />
          }
          right={
            <Field
              {...field}
              name={`amount-${item.id}`}
              aria-label="Amount"
              type="decimal"
              placeholder="-"
              textAlign="right"
              maxLength={MOST_DIGITS}
              LeftAlignedComponent={symbol}
              value={texts.amount}
              onChangeText={typeAmount}
              onBlur={leaveAmount}
            />
          }
        />
      </Box>
      {isActive && !isDragging && <RowControls listId={listId} item={item} index={index} />}
    </Box>
  );
});

/** A press anywhere in its cell goes to the field. */
function Field(props: TextFieldProps) {
  const input = useRef<TextInputInstance>(null);
  return (
    <Button
      isContainer
      tabIndex={-1}
      disableFeedback
      flex={1}
      height="100%"
      alignItems="stretch"
      onPressIn={() => {
        if (reactiveActiveExpenseRowId()) reactiveActiveExpenseRowId(undefined);
      }}
      onPress={() => input.current?.focus()}
    >
      <TextField
        ref={input}
        withoutFormatting
        fullWidth
        paddingVertical="none"
        clearButtonMode="never"
        setValueOnChangeText={false}
        {...props}
      />
    </Button>
  );
}

interface HandleProps {
  item: ExpenseRow;
  isRaised: boolean;
  disabled: boolean;
}

function Handle({ item, isRaised, disabled }: HandleProps) {
  let mark: ReactNode = null;
  if (isRaised) mark = <Icon name="DragHandleCondensed" width={10} height={48} color="white" />;
  else if (!isEntryRow(item)) mark = <Ellipsis variant="vertical" size={3} color="greyDarkest" />;
  return (
    <Button
      width={spacing.xl}
      height="100%"
      borderRadius="none"
      backgroundColor={isRaised ? 'softBlack' : undefined}
      disabled={disabled || isEntryRow(item)}
      disabledOpacity={1}
      accessibilityLabel={isEntryRow(item) ? undefined : `Options of ${item.name || 'this row'}`}
      onPress={() => reactiveActiveExpenseRowId(item.id)}
    >
      {mark}
    </Button>
  );
}
