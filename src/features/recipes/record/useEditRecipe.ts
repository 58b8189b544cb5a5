import type { ApolloCache } from '@apollo/client';
import { useSaveChanges } from '@/core/data/useSaveChanges';
import {
  type RecipeListItemDataFragment,
  type UpsertListItemMutation,
  useUpsertListItemMutation,
} from '@/graphql/operations.generated';
import {
  besideOthers,
  type RecipeFields,
  type RecipeFormValues,
  recipeFieldsOf,
  toRecipeInput,
  translateMutationInputToRecipeListItem,
} from '../form/recipeFormValues';

type SavedItem = NonNullable<NonNullable<UpsertListItemMutation['upsertListItem']>['unionListItem']>;
export type SavedRecipe = Extract<SavedItem, { photoUrl: string | null }>;

export const savedRecipeOf = (data: UpsertListItemMutation | null | undefined): SavedRecipe | undefined =>
  (data?.upsertListItem?.unionListItem ?? undefined) as SavedRecipe | undefined;

interface CacheFields {
  __typename: string;
  id: string;
  input: object;
}

/** Rewrites what a cached record has of these fields. */
export function updateAllFieldsInCache(cache: ApolloCache, { __typename, id, input }: CacheFields): void {
  const fields = Object.entries(input).map(([field, value]) => [field, () => value] as const);
  cache.modify({ id: cache.identify({ __typename, id }), fields: Object.fromEntries(fields) });
}

/** Saves a recipe in place, of a form that was opened with values only what differs; one without an id is made. */
export function useEditRecipe() {
  const [upsertListItem] = useUpsertListItemMutation();
  const saveChanges = useSaveChanges();
  return {
    async handleEditRecipe(
      values: RecipeFormValues,
      opened?: RecipeFormValues,
      saved: Partial<RecipeListItemDataFragment> = {},
    ): Promise<SavedRecipe | undefined> {
      const { id, listId } = values;
      const fields: RecipeFields = recipeFieldsOf(values);
      const before = opened ? recipeFieldsOf(opened) : {};
      const tags = saved.tags?.map(({ name }) => name ?? '');
      const { data } = await saveChanges(`${id}`, fields, before, (changes, _, states) => {
        const { idempotencyKey, ...changed } = changes;
        const input = toRecipeInput(besideOthers(changed, states, saved));
        return upsertListItem({
          variables: { input: { listItemId: id, listId, input, idempotencyKey } },
          context: { before: { tags } },
          update(cache) {
            if (!id) return;
            const recipe = translateMutationInputToRecipeListItem(input);
            updateAllFieldsInCache(cache, { __typename: 'RecipeListItem', id, input: recipe });
          },
        });
      });
      return savedRecipeOf(data);
    },
  };
}
