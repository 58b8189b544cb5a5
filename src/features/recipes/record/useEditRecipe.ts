import type { ApolloCache } from '@apollo/client';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import type { Press } from '@/design/forms/formMemory';
import {
  type RecipeListItemDataFragment,
  type UpsertListItemMutation,
  useUpsertListItemMutation,
} from '@/graphql/operations.generated';
import {
  inOldWords,
  linesOf,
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

/** Saves a recipe in place: of a form only what differs, which the server puts beside what others write meanwhile. */
export function useEditRecipe() {
  const [upsertListItem] = useUpsertListItemMutation();
  const once = useRetryKeys();
  return {
    async handleEditRecipe(
      values: RecipeFormValues,
      press?: Press<RecipeFormValues>,
      saved: Partial<RecipeListItemDataFragment> = {},
    ): Promise<SavedRecipe | undefined> {
      const { id, listId } = values;
      const save = (fields: RecipeFields, idempotencyKey: string, before?: object) => {
        const input = toRecipeInput(fields);
        return upsertListItem({
          variables: { input: { listItemId: id, listId, input, idempotencyKey } },
          context: { before },
          update(cache, { data }) {
            // What the answer has may hold lines of others, too.
            const answered = savedRecipeOf(data) ?? {};
            const recipe = Object.entries(translateMutationInputToRecipeListItem(input));
            const rest = Object.fromEntries(recipe.filter(([field]) => !(field in answered)));
            if (id) updateAllFieldsInCache(cache, { __typename: 'RecipeListItem', id, input: rest });
          },
        });
      };
      const { data } = press
        ? await press.send('recipe', recipeFieldsOf, ({ idempotencyKey, ...changes }, { before }) =>
            save(inOldWords(changes, saved), idempotencyKey, linesOf(inOldWords(before, saved))),
          )
        : await once(`${id}`, (idempotencyKey) => save(recipeFieldsOf(values), idempotencyKey));
      return savedRecipeOf(data);
    },
  };
}
