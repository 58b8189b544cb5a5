import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { save } from '@/features/folders/data/itemNameStore';
import { groupListItemsBySection } from '../data/grouping';
import { ListToolScreen } from '../listActions/ListToolScreen';
import { useConfirmDeleteList } from '../listActions/useConfirmDeleteList';
import { useDeleteListItems } from '../listActions/useDeleteListItems';
import { useListOptions } from '../listActions/useListOptions';
import { useListTool } from '../listActions/useListTool';
import { useShareList } from '../listActions/useShareList';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';
import { List } from './List';
import { ListHint } from './ListHint';
import { listQueryText } from './listQuery';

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
