import { useRef } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { OptionsMenuTitleSpacing } from '@/design/menus/OptionsMenu';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Text } from '@/design/primitives/Text';
import { useLists } from '@/features/tools/useLists';
import { ListTypeEnum, useCreateListMutation } from '@/graphql/operations.generated';

interface RecipeBox {
  id: string;
  name: string | null;
}

/**
 * Finds the box of a folder for a new recipe: its only one, or a new one where there is none. Of several boxes people
 * pick one: nothing comes back then, and `onSelect` gets its id. Gives the menu to draw and what begins.
 */
export function useConfirmImportToRecipeCollection(
  folderId: string | undefined,
  onSelect: (listId: string) => void,
) {
  const [Menu, show] = useOptionsMenu('modal');
  const type = ListTypeEnum.RecipeCollection;
  const { buildQuery, runQuery } = useLists({ discussionId: folderId, type, useLazyQuery: true });
  const [createList] = useCreateListMutation();
  const once = useRetryKeys();
  const made = useRef<RecipeBox>(undefined);

  const createBox = async (discussionId: string) => {
    const { data } = await once(discussionId, (idempotencyKey) =>
      createList({ variables: { input: { input: { type, name: null }, discussionId, idempotencyKey } } }),
    );
    const box = data?.createList?.list;
    if (!box) throw new Error('No recipe box could be made');
    made.current = { id: box.id, name: null };
    return { listId: box.id, isNew: true };
  };
  const letChoose = (boxes: readonly RecipeBox[]) =>
    show({
      TitleComponent: (
        <Text {...OptionsMenuTitleSpacing}>Select recipe box from this folder to add this recipe to.</Text>
      ),
      options: boxes.map(({ id, name }) => ({
        icon: 'ChefHatPlus',
        TitleComponent: (
          <Text fullWidth marginLeft="m">
            Add it to:{' '}
            <Text fontWeight="medium" italic>
              {name || DEFAULT_TOOL_TITLE}
            </Text>
          </Text>
        ),
        onPress: () => onSelect(id),
      })),
    });

  const choose = async () => {
    if (!folderId) throw new Error('The folder is not known');
    const boxes: RecipeBox[] = made.current ? [made.current] : await runQuery(buildQuery());
    const [box] = boxes;
    if (!box) return createBox(folderId);
    if (boxes.length === 1) return { listId: box.id, isNew: false };
    letChoose(boxes);
    return undefined;
  };
  return [Menu, choose] as const;
}
