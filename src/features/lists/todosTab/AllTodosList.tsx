import { type ComponentType, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  DASHBOARD_BOTTOM_TAB_BAR_HEIGHT,
  DEFAULT_PAGINATION_THRESHOLD,
  NAVIGATION_HEADER_HEIGHT,
} from '@/core/config/constants';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { getSettingsValue, useReactiveSettings } from '@/core/state/settings';
import { TextButton } from '@/design/buttons/TextButton';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import type { Positions } from '@/design/dragLists/positions';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import { avatarVariants, textVariants } from '@/design/theme/variants';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { TaskStatus } from '@/graphql/operations.generated';
import { sortByPositions } from '../data/dropRules';
import { ListItem } from '../listItem/ListItem';
import { DRAGGABLE_LIST_ITEM_HEIGHT } from '../listItem/sizes';
import { endStandstill, useStandstill } from '../listItem/standstill';
import { setDefaultTodoListSettings } from '../todoList/todoListSettings';
import { AddTaskInput } from './AddTaskInput';
import { useAllTodos } from './useAllTodos';
import { useEditListCustomSortOrder } from './useEditListCustomSortOrder';

const LIST_KEY = 'AllTodos';
const noTodos: ListItemRecord[] = [];
const keyOf = ({ key }: ListItemRecord) => key;

/** What stands above and below the list, without the insets of the device. */
const AROUND_LIST =
  NAVIGATION_HEADER_HEIGHT +
  DASHBOARD_BOTTOM_TAB_BAR_HEIGHT +
  avatarVariants.todosUserSelector.height +
  textVariants['metadata-m'].lineHeight +
  spacing.s +
  spacing.m +
  2 * (spacing.xxs + spacing.xs);

/** One list of the to-dos of all folders. */
export function AllTodosList({ Filters }: { Filters?: ComponentType | undefined }) {
  const { sortType, status, dateRange, userIds } = useReactiveSettings('todosScreen');
  const { todos, hasNextPage, hasFailed, refreshing, onRefresh, handleFetchMore } = useAllTodos();
  const { handleEditListCustomSortOrder } = useEditListCustomSortOrder();
  const insets = useSafeAreaInsets();
  const subject = JSON.stringify([status, dateRange, userIds]);
  const shown = useStandstill<ListItemRecord>(
    {
      rows: todos ?? noTodos,
      hasMore: hasNextPage,
      leftStatus: status === 'complete' ? TaskStatus.pending : TaskStatus.complete,
    },
    `${subject} ${sortType}`,
  );

  const { takeBack } = useSavedOrder(LIST_KEY, shown, keyOf);

  useEffect(() => {
    // As if their lists had been opened: what is done leaves, and can be taken back.
    const known = getSettingsValue('lists');
    for (const { listId } of shown) if (listId && !known[listId]) setDefaultTodoListSettings(listId);
  }, [shown]);

  const handleDrop = (positions: Positions, key: string) => {
    const reordered = sortByPositions(shown, positions);
    const index = reordered.findIndex((todo) => todo.key === key);
    const sortedItem = reordered[index];
    if (!sortedItem || shown[index] === sortedItem) return;
    endStandstill();
    const version = reactiveCurrentUser()?.customSort?.version;
    const move = { sortedItem, sortedAfterItem: reordered[index - 1], order: reordered.map(keyOf), version };
    handleEditListCustomSortOrder(move).catch(takeBack);
  };

  const isAddable = sortType !== 'completed_at' && dateRange !== 'overdue';
  return (
    <DraggableFlatList
      {...useSingleColumnListProps(DRAGGABLE_LIST_ITEM_HEIGHT)}
      data={shown}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <ListItem item={item} listId={item.listId ?? ''} listType="TaskList" showListName />
      )}
      listKey={LIST_KEY}
      subject={subject}
      draggingDisabled={sortType === 'due_date' || status === 'complete'}
      onDragEnd={handleDrop}
      onEndReached={handleFetchMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      refreshing={refreshing}
      onRefresh={onRefresh}
      containerVerticalInsets={AROUND_LIST + 2 * (insets.top + insets.bottom)}
      contentContainerStyle={{ paddingBottom: insets.bottom, flexGrow: 1 }}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={
        <>
          {Filters && <Filters />}
          {isAddable && <AddTaskInput />}
        </>
      }
      ListEmptyComponent={
        <EmptyTodos
          isLoaded={todos !== undefined}
          hasFailed={hasFailed}
          status={status}
          onRetry={onRefresh}
        />
      }
    />
  );
}

interface EmptyTodosProps {
  isLoaded: boolean;
  hasFailed: boolean;
  status: string;
  onRetry: () => void;
}

function EmptyTodos({ isLoaded, hasFailed, status, onRetry }: EmptyTodosProps) {
  if (!isLoaded && !hasFailed) return <ActivityIndicator size="large" padding="xl" />;
  const done = status === 'complete' ? 'Nothing completed yet.' : 'Nothing to do here.';
  return (
    <Box alignItems="center" padding="xl" rowGap="s">
      <Text color="greyDarkest" textAlign="center">
        {isLoaded ? done : "Your to-dos couldn't be loaded."}
      </Text>
      {!isLoaded && <TextButton label="Try again" onPress={onRetry} />}
    </Box>
  );
}
