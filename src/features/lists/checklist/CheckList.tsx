import { save } from '@/features/lists/suggestions/itemNameStore';
import { useOptionsMenu } from '@/shared/components/menus/useOptionsMenu';
import { groupListItemsBySection } from '../data/grouping';
import { ListToolScreen } from '../list-actions/ListToolScreen';
import { useConfirmDeleteList } from '../list-actions/useConfirmDeleteList';
import { useDeleteListItems } from '../list-actions/useDeleteListItems';
import { useListOptions } from '../list-actions/useListOptions';
import { useListTool } from '../list-actions/useListTool';
import { useShareList } from '../list-actions/useShareList';
import { List } from '../listScreen/List';
import { ListHint } from '../listScreen/ListHint';
import { listQueryText } from '../listScreen/listQuery';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';

export function CheckList() {
  const tool = useListTool('CheckList');
  const { listId, listType, list, discussion, settings } = tool;
  const [Options, showOptions] = useOptionsMenu();
  const [DeleteItemsMenu, showDeleteItemsMenu] = useDeleteListItems();
  const [AddSectionPrompt, showAddSectionPrompt] = useAddSectionPrompt();
  const [confirmDeleteList] = useConfirmDeleteList({ listId, listType });
  const buildShareList = useShareList({
    listId,
    listType,
    query: listQueryText(listType, settings),
    group: ({ items, sections }) =>
      groupListItemsBySection(items?.nodes ?? [], sections, settings.showCheckedItems, true),
  });
  const options = useListOptions(tool);
  const rememberName = (name: string) => {
    if (discussion) save([name], listType, discussion.id).catch(() => {});
  };

  return (
    <ListToolScreen tool={tool} onItemAdded={rememberName} onPressOptions={showOptions}>
      <List
        listId={listId}
        listType={listType}
        ListFooterComponent={<ListHint text="Reorder list by pressing and holding an item" />}
      />
      <Options
        options={[
          options.bookmark,
          { icon: 'SectionList', title: 'Add a section', onPress: showAddSectionPrompt },
          options.checkedItems,
          options.uncheckAll,
          options.checkAll,
          options.deleteChecked(showDeleteItemsMenu),
          options.share(buildShareList),
          ...options.move,
          options.destroy(confirmDeleteList),
        ]}
      />
      <DeleteItemsMenu listId={list?.id} count={list?.completedCount} />
      <AddSectionPrompt discussionId={discussion?.id} listId={listId} />
    </ListToolScreen>
  );
}
