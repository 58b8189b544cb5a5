import { deleteHere } from '@/core/data/deleteHere';
import { Analytics } from '@/core/reporting/analytics';
import { useGoBack } from '@/design/headers/useGoBack';
import { DEFAULT_CONFIRM_TITLE, formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { type RecipeListItemDataFragment, useUpsertListItemMutation } from '@/graphql/operations.generated';
import { useSaveOnce } from '../../useSaveOnce';

/** Asks before a recipe is deleted. */
export function useConfirmDeleteRecipe(recipe: Partial<RecipeListItemDataFragment>) {
  const [Menu, show, hide] = useOptionsMenu();
  const [upsertListItem] = useUpsertListItemMutation();
  const { save } = useSaveOnce();
  const goBack = useGoBack();
  const { subtitle, confirmText, escapeText } = formatDestructiveActionCopy('delete this recipe');

  const destroy = async () => {
    const { id, listId, name, photoUrl } = recipe;
    if (!id) return;
    const variables = { input: { listId: listId ?? '', listItemId: id, delete: true, input: {} } };
    await deleteHere(id, () => upsertListItem({ variables }));
    Analytics.track('delete_recipe', { name, image: photoUrl });
    goBack();
  };
  const ask = () =>
    show({
      title: DEFAULT_CONFIRM_TITLE,
      subtitle,
      options: [{ title: confirmText, color: 'red', onPress: () => save(destroy) }, { title: escapeText }],
    });
  return [Menu, ask, hide] as const;
}
