import { useNavigation, useRoute } from '@react-navigation/native';
import { memo } from 'react';
import { translateTodoListItemDataFragment } from '@/core/dates/todoDateLabel';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { FolderColorSidebar } from '@/design/layout/FolderColorSidebar';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { isNewRow } from '../quickAdd/newRow';
import { ChecklistItem } from './ChecklistItem';
import { dueFieldsOf } from './dueFieldsOf';
import { ShoppingListItem } from './ShoppingListItem';
import { DRAGGABLE_LIST_ITEM_HEIGHT, LIST_ITEM_CIRCLE_SIZE, LIST_ITEM_HEIGHT } from './sizes';
import { TaskListItem } from './TaskListItem';
import { useCheckOff } from './useCheckOff';
import { useListItemColors } from './useListItemColors';

interface ListItemProps {
  item: ListItemRecord;
  listId: string;
  listType: ListTypeEnum;
  showListName?: boolean | undefined;
}

function Row({ item, listId, listType, showListName }: ListItemProps) {
  const gutter = useSurfaceAwareGutters();
  const isTodosTab = useRoute().name === 'Todos';
  const [strip, background, openCircle, finishedText, strong] = useListItemColors(
    item.discussion?.background,
  );
  const { status, handleCheckOff } = useCheckOff({ item, listId, listType, isTodosTab });
  const openEditor = useOpenEditor({ item, listId, listType });
  const isComplete = status === TaskStatus.complete;
  const isOnItsWay = isNewRow(item);
  const Body =
    listType === 'TaskList' ? TaskListItem : listType === 'ShoppingList' ? ShoppingListItem : ChecklistItem;

  return (
    <Box height={DRAGGABLE_LIST_ITEM_HEIGHT} paddingHorizontal={gutter} justifyContent="center">
      <Box
        variant="basicRow"
        height={LIST_ITEM_HEIGHT}
        borderRadius="folder"
        overflow="hidden"
        opacity={isOnItsWay ? 0.5 : 1}
        style={{ backgroundColor: background }}
      >
        <Button
          height="100%"
          paddingHorizontal="m"
          accessibilityRole="checkbox"
          accessibilityLabel={item.name ?? undefined}
          aria-checked={isComplete}
          disabled={isOnItsWay}
          disabledOpacity={1}
          onPress={handleCheckOff}
        >
          <Shape
            variant="circle"
            size={LIST_ITEM_CIRCLE_SIZE}
            backgroundColor={isComplete ? strong : openCircle}
          >
            <Icon name="Check" size={16} color={isComplete ? background : openCircle} />
          </Shape>
        </Button>
        <Button
          flex={1}
          height="100%"
          paddingRight="m"
          alignItems="stretch"
          disabled={!openEditor || isOnItsWay}
          disabledOpacity={1}
          onPress={openEditor}
        >
          <Box>
            <Body
              item={item}
              status={status}
              textColor={isComplete ? finishedText : strong}
              showListName={showListName}
            />
          </Box>
        </Button>
        {isTodosTab && <FolderColorSidebar color={strip} width={5} />}
      </Box>
    </Box>
  );
}

function useOpenEditor({ item, listId, listType }: ListItemProps): (() => void) | undefined {
  const { navigate } = useNavigation();
  const canOpen = useCanOpen();
  const { id } = item;
  if (listType !== 'TaskList') {
    if (!canOpen('ListItemFormNavigator')) return undefined;
    return () =>
      navigate('ListItemFormNavigator', { screen: 'EditListItem', params: { id, listId, listType } });
  }
  if (!canOpen('TaskForm')) return undefined;
  const place = { discussionId: item.discussion?.id, listId };
  if (item.type !== 'in-memory-task')
    return () => navigate('TaskForm', { screen: 'EditOneOffTask', params: { taskId: id, ...place } });
  return () => {
    const { dateTime, offset } = translateTodoListItemDataFragment(dueFieldsOf(item));
    const occurrence = {
      taskScheduleId: id,
      taskScheduleStartISO: dateTime?.toISOString(),
      taskScheduleOffset: offset,
    };
    navigate('TaskForm', { screen: 'EditRecurringTask', params: { ...occurrence, ...place } });
  };
}

/** An item of a to-do list, checklist or shopping list. Records that were read anew but say the same change nothing. */
export const ListItem = memo(
  Row,
  (before, after) =>
    (before.item === after.item || JSON.stringify(before.item) === JSON.stringify(after.item)) &&
    before.listId === after.listId &&
    before.listType === after.listType &&
    before.showListName === after.showListName,
);
