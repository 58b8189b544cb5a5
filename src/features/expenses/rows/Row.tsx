import { memo, type RefObject, useEffect, useRef } from 'react';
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
import { type ExpenseRow, isEntryRow, isNewRow, leaveActiveRow } from '../expenseSheet';
import { rowKey } from '../useModifyExpenseListItem';
import { RowControls } from './RowControls';
import { ROW_HEIGHT, RowLayout } from './RowLayout';
import { useRowEditing } from './useRowEditing';

const MOST_DIGITS = 15;

/** The fields for descriptions, by the keys of their rows. */
const nameInputs = new Map<string, TextInputInstance>();

interface RowProps {
  listId: string;
  item: ExpenseRow;
  index: number;
  /** Of the row to which "Enter" leads. */
  nextKey: string;
  currency: string;
  amountFieldWidth: number;
  /** Its controls show. */
  isActive: boolean;
  isDragging: boolean;
  disableEditing: boolean;
  onAdd: (key: string | undefined) => void;
}

export const Row = memo(function Row({
  listId,
  item,
  index,
  nextKey,
  currency,
  amountFieldWidth,
  isActive,
  isDragging,
  disableEditing,
  onAdd,
}: RowProps) {
  const editing = useRowEditing({ listId, item, currency, onAdd });
  const { texts, enter, finishEntry, typeName, typeAmount, leaveName, leaveAmount } = editing;
  const key = rowKey(item);
  const nameInput = useRef<TextInputInstance>(null);
  const amountInput = useRef<TextInputInstance>(null);
  useEffect(() => {
    const input = nameInput.current;
    if (!input) return;
    nameInputs.set(key, input);
    return () => {
      if (nameInputs.get(key) === input) nameInputs.delete(key);
    };
  }, [key]);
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
        <Handle item={item} name={texts.name} isRaised={isRaised} disabled={disableEditing} />
        <RowLayout
          rightMinWidth={amountFieldWidth}
          borderColor={isRaised ? 'softBlack' : undefined}
          borderBottomWidth={isEntry || isRaised ? 1 : 0}
          left={
            <Field
              {...field}
              input={nameInput}
              name={`name-${key}`}
              aria-label="Description"
              placeholder="Add description"
              returnKeyType="next"
              submitBehavior="submit"
              blurOnSubmit={false}
              onSubmitEditing={() => amountInput.current?.focus()}
              value={texts.name}
              onChangeText={typeName}
              onBlur={leaveName}
            />
          }
          right={
            <Field
              {...field}
              input={amountInput}
              name={`amount-${key}`}
              aria-label="Amount"
              type="decimal"
              returnKeyType="next"
              submitBehavior="submit"
              blurOnSubmit={false}
              onSubmitEditing={() => {
                finishEntry();
                nameInputs.get(nextKey)?.focus();
              }}
              selectTextOnFocus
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
function Field({ input, ...props }: TextFieldProps & { input: RefObject<TextInputInstance | null> }) {
  return (
    <Button
      isContainer
      tabIndex={-1}
      disableFeedback
      flex={1}
      height="100%"
      alignItems="stretch"
      onPressIn={leaveActiveRow}
      onPress={() => {
        // A mouse on a text field tells of the whole click only.
        leaveActiveRow();
        input.current?.focus();
      }}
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
  name: string;
  isRaised: boolean;
  disabled: boolean;
}

function Handle({ item, name, isRaised, disabled }: HandleProps) {
  if (isEntryRow(item)) return <Box width={spacing.xl} />;
  return (
    <Button
      width={spacing.xl}
      height="100%"
      borderRadius="none"
      backgroundColor={isRaised ? 'softBlack' : undefined}
      disabled={disabled || isNewRow(item)}
      disabledOpacity={1}
      accessibilityLabel={`Options of ${name || 'this row'}`}
      onPress={() => reactiveActiveExpenseRowId(rowKey(item))}
    >
      {isRaised ? (
        <Icon name="DragHandleCondensed" width={10} height={48} color="white" />
      ) : (
        <Ellipsis variant="vertical" size={3} color="greyDarkest" />
      )}
    </Button>
  );
}
