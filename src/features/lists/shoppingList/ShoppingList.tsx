import { useNavigation } from '@react-navigation/native';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { groupListItemsBySection } from '../data/grouping';
import { ListToolScreen } from '../listActions/ListToolScreen';
import { changeListSettings } from '../listActions/listSettings';
import { useConfirmDeleteList } from '../listActions/useConfirmDeleteList';
import { useDeleteListItems } from '../listActions/useDeleteListItems';
import { useListOptions } from '../listActions/useListOptions';
import { useListTool } from '../listActions/useListTool';
import { useShareList } from '../listActions/useShareList';
import { List } from '../listScreen/List';
import { ListHint } from '../listScreen/ListHint';
import { listQueryText } from '../listScreen/listQuery';
import { InstacartButton } from './InstacartButton';

export function ShoppingList() {
  const tool = useListTool('ShoppingList');
  const { listId, listType, list, discussion, settings } = tool;
  const { navigate } = useNavigation();
  const { showCheckedItems, showInstacartButton } = settings;
  const [Options, showOptions] = useOptionsMenu();
  const [DeleteItemsMenu, showDeleteItemsMenu] = useDeleteListItems();
  const [confirmDeleteList] = useConfirmDeleteList({ listId, listType });
  const buildShareList = useShareList({
    listId,
    listType,
    query: listQueryText(listType, settings),
    group: ({ items, sections }) =>
      groupListItemsBySection(items?.nodes ?? [], sections, showCheckedItems, true),
  });
  const options = useListOptions(tool);
  // Else no item would be seen above it.
  const scrollsAlong = useIsLowWindow() && Boolean(list?.items?.nodes?.length);

  return (
    <ListToolScreen tool={tool} onPressOptions={showOptions}>
      <List
        listId={listId}
        listType={listType}
        ListFooterComponent={
          <>
            <ListHint text="Reorder list by pressing and holding an item" />
            {scrollsAlong && <InstacartButton />}
          </>
        }
      />
      {!scrollsAlong && (
        <ScreenFooter>
          <InstacartButton />
        </ScreenFooter>
      )}
      <Options
        options={[
          options.bookmark,
          {
            icon: 'ShoppingBasketPlus',
            title: 'Add frequent items',
            disabled: !discussion,
            onPress: () => navigate('QuickAddShoppingList', { listId, discussionId: discussion?.id ?? '' }),
          },
          options.checkedItems,
          options.uncheckAll,
          options.checkAll,
          options.deleteChecked(showDeleteItemsMenu),
          {
            icon: showInstacartButton ? 'EyeSlash' : 'Eye',
            title: showInstacartButton ? 'Hide Instacart button' : 'Show Instacart button',
            onPress: () => changeListSettings(listId, { showInstacartButton: !showInstacartButton }),
          },
          options.share(buildShareList),
          ...options.move,
          options.destroy(confirmDeleteList),
        ]}
      />
      <DeleteItemsMenu listId={list?.id} count={list?.completedCount} />
    </ListToolScreen>
  );
}
