import { type RecipeListItemDataFragment, useListItemQuery } from '@/graphql/operations.generated';

/** A recipe. While there is none, its record is empty. */
export function useListItem(id: string | undefined) {
  const { data, previousData, loading, error } = useListItemQuery({ variables: { id: id ?? '' }, skip: !id });
  // One that somebody else deletes may still be written in.
  const listItem = (data ?? (error && previousData))?.listItem ?? {};
  return { loading, error, listItem: listItem as Partial<RecipeListItemDataFragment> };
}
