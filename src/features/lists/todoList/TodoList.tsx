import { useEffect } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { useReactiveSettings } from '@/core/state/settings';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { save } from '@/features/folders/data/itemNameStore';
import { groupListItemsByDueDate, groupListItemsBySection } from '../data/grouping';
import { ListToolScreen } from '../listActions/ListToolScreen';
import { changeListSettings } from '../listActions/listSettings';
import { useConfirmDeleteList } from '../listActions/useConfirmDeleteList';
import { useListOptions } from '../listActions/useListOptions';
import { useListTool } from '../listActions/useListTool';
import { useShareList } from '../listActions/useShareList';
import { List } from '../listScreen/List';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';
import { ListFooterComponent } from './ListFooterComponent';
import { DEFAULT_SORT_TYPE, setDefaultTodoListSettings } from './todoListSettings';

export function TodoList() {
  const tool = useListTool('TaskList');
  const { listId, listType, discussion, settings } = tool;
  const hasSettings = useReactiveSettings('lists')[listId] !== undefined;
  useEffect(() => {
    if (!hasSettings) setDefaultTodoListSettings(listId);
  }, [hasSettings, listId]);

  const { sortType = DEFAULT_SORT_TYPE, showCheckedItems } = settings;
  const isCustomSort = sortType === 'custom';
  const [Options, showOptions] = useOptionsMenu();
  const [AddSectionPrompt, showAddSectionPrompt] = useAddSectionPrompt();
  const [confirmDeleteList] = useConfirmDeleteList({
    listId,
    listType,
    title: 'Are you sure?\nDeleting this to-do list will delete all associated tasks.',
  });
  const buildShareList = useShareList({
    listId,
    listType,
    query: `sort:${sortType}`,
    group: ({ items, sections, unscheduledCount }) =>
      isCustomSort
        ? groupListItemsBySection(items?.nodes ?? [], sections)
        : groupListItemsByDueDate(items?.nodes ?? [], unscheduledCount ?? 0),
  });
  const options = useListOptions(tool);
  const handleItemAdded = (name: string) => {
    if (!discussion) return;
    save([name], listType, discussion.id).catch(() => {});
    Analytics.track('task_created', { from: 'list' });
  };

  return (
    <ListToolScreen tool={tool} onItemAdded={handleItemAdded} onPressOptions={showOptions}>
      <List
        listId={listId}
        listType={listType}
        draggingDisabled={!isCustomSort || showCheckedItems}
        ListFooterComponent={<ListFooterComponent sortType={sortType} showCheckedItems={showCheckedItems} />}
      />
      <Options
        options={[
          options.bookmark,
          {
            icon: 'SectionList',
            title: 'Add a section (must be a custom sort)',
            disabled: !isCustomSort,
            onPress: showAddSectionPrompt,
          },
          options.checkedItems,
          {
            icon: 'ArrowUpArrowDown',
            title: `Sorted: ${isCustomSort ? 'Custom' : 'Date'} (Date or Custom)`,
            onPress: () => changeListSettings(listId, { sortType: isCustomSort ? 'due_date' : 'custom' }),
          },
          options.share(buildShareList),
          ...options.move,
          options.destroy(confirmDeleteList),
        ]}
      />
      <AddSectionPrompt discussionId={discussion?.id} listId={listId} />
    </ListToolScreen>
  );
}
