import { type RecipeListItemDataFragment, useListItemQuery } from '@/graphql/operations.generated';

/** A recipe. While there is none, its record is empty. */
export function useListItem(id: string | undefined) {
  const { data, loading, error } = useListItemQuery({ variables: { id: id ?? '' }, skip: !id });
  const listItem = (data?.listItem ?? {}) as Partial<RecipeListItemDataFragment>;
  return { loading, error, listItem };
}
