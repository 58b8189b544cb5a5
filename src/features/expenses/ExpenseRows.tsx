import { useReactiveVar } from '@apollo/client/react';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_PAGINATION_THRESHOLD, NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import { Analytics } from '@/core/reporting/analytics';
import {
  reactiveActiveExpenseRowId,
  reactiveExpenseTrackerFooterHeight,
} from '@/core/state/reactiveVariables';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { spacing } from '@/design/theme/tokens';
import { EmptyList } from '@/features/lists/listScreen/EmptyList';
import { useNewPlaces, withNewRows } from './expenseRows';
import { type ExpenseRow, isNewRow, NEW_EXPENSE_LIST_ITEM, type useExpenseSheet } from './expenseSheet';
import { Row } from './rows/Row';
import { CONTROL_ICON_SIZE } from './rows/RowControls';
import { AMOUNT_FIELD_MIN_WIDTH, ROW_HEIGHT } from './rows/RowLayout';
import { rowKey, useModifyExpenseListItem } from './useModifyExpenseListItem';

const LIST_KEY = 'ExpenseTracker';
const HALF_CONTROL = CONTROL_ICON_SIZE / 2;

interface ExpenseRowsProps {
  listId: string;
  sheet: ReturnType<typeof useExpenseSheet>;
}

/** The rows of a sheet, which people type into and drag, and the entry row under them. */
export function ExpenseRows({ listId, sheet }: ExpenseRowsProps) {
  const { data, currency, listItems = [] } = sheet;
  const places = useNewPlaces(listId);
  const saved = listItems.map((row) => ({ ...row, name: row.name ?? null, amount: row.amount ?? 0 }));
  const rows: ExpenseRow[] = data ? [...withNewRows(saved, places), NEW_EXPENSE_LIST_ITEM] : [];
  const { takeBack } = useSavedOrder(LIST_KEY, rows, rowKey);
  const { handleModifyExpenseListItem } = useModifyExpenseListItem();
  const activeRowId = useReactiveVar(reactiveActiveExpenseRowId);
  const footerHeight = useReactiveVar(reactiveExpenseTrackerFooterHeight);
  const [draggedId, setDraggedId] = useState<string>();
  const [addedKey, setAddedKey] = useState<string>();
  const { top } = useSafeAreaInsets();

  const drop = (key: string, sortOrder: number) => {
    setDraggedId(undefined);
    reactiveActiveExpenseRowId(key);
    const row = saved.find((row) => rowKey(row) === key);
    if (!row) return;
    Analytics.track('expense_row_dragged', { name: row.name ?? '', amount: row.amount });
    handleModifyExpenseListItem({ listId, listItemId: row.id, sortOrder, isDragging: true }).catch(takeBack);
  };

  return (
    <DraggableFlatList
      {...useSingleColumnListProps(ROW_HEIGHT)}
      listKey={LIST_KEY}
      data={rows}
      keyExtractor={rowKey}
      disabledKeys={rows.filter(isNewRow).map(rowKey)}
      longPressDuration={600}
      activeStyledKey={activeRowId}
      shownKey={addedKey}
      keyboardAware
      keyboardShouldPersistTaps="handled"
      containerVerticalInsets={
        top + NAVIGATION_HEADER_HEIGHT + ROW_HEIGHT + spacing.xl + HALF_CONTROL + footerHeight
      }
      contentContainerStyle={{ paddingTop: HALF_CONTROL, paddingBottom: spacing.xl + footerHeight }}
      onDragStart={(_, key) => {
        setDraggedId(key);
        Keyboard.dismiss();
      }}
      onDragEnd={(_, key, toIndex) => drop(key, toIndex)}
      onEndReached={sheet.handleFetchMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      refreshing={sheet.refreshing}
      onRefresh={sheet.onRefresh}
      ListEmptyComponent={
        <EmptyList
          listType="ExpenseList"
          isLoaded={false}
          hasFailed={sheet.error !== undefined}
          onRetry={sheet.onRefresh}
        />
      }
      renderItem={({ item, index }) => (
        <Row
          listId={listId}
          item={item}
          index={index}
          nextKey={rowKey(rows[index + 1] ?? item)}
          currency={currency}
          amountFieldWidth={AMOUNT_FIELD_MIN_WIDTH}
          isActive={rowKey(item) === activeRowId}
          isDragging={rowKey(item) === draggedId}
          disableEditing={activeRowId !== undefined || rowKey(item) === draggedId}
          onAdd={setAddedKey}
        />
      )}
    />
  );
}
