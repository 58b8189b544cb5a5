import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Text } from '@/design/primitives/Text';
import type { ShoppingListTile } from './useShoppingLists';

/** Lets people choose among several shopping lists. */
export function useSelectList(onSelect: (listId: string) => void) {
  const [Menu, show] = useOptionsMenu('modal');
  const selectList = (lists: readonly ShoppingListTile[]) =>
    show({
      title: 'Select a shopping list from this folder to add these ingredients to.',
      options: lists.map(({ id, name }) => ({
        icon: 'ShoppingBasketPlus',
        iconSize: 21,
        TitleComponent: (
          <Text fullWidth marginLeft="m">
            Add it to:{' '}
            <Text fontWeight="bold" italic>
              {name || DEFAULT_TOOL_TITLE}
            </Text>
          </Text>
        ),
        onPress: () => onSelect(id),
      })),
    });
  return [Menu, selectList] as const;
}
