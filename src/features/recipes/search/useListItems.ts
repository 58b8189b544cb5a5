import type { WatchQueryFetchPolicy } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import {
  ListTypeEnum,
  type RecipeListItemDataFragment,
  useListItemsQuery,
} from '@/graphql/operations.generated';

interface ListItemsOptions {
  sortBy: 'name' | 'createdAt';
  orderBy: 'alpha' | 'reverse-alpha';
  searchTerm?: string;
  type?: ListTypeEnum;
  /** Of a page. */
  limit?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
}

const SORT_KEYS = { name: 'name', createdAt: 'created_at' };

/** Recipes of all boxes, or the items of other lists, page by page. */
export function useListItems({
  sortBy,
  orderBy,
  searchTerm = '',
  type = ListTypeEnum.RecipeCollection,
  limit = DEFAULT_PAGINATION_SIZE,
  fetchPolicy,
}: ListItemsOptions) {
  const terms = {
    sort: SORT_KEYS[sortBy],
    reverse: orderBy === 'reverse-alpha',
    list_type: type,
    search: encodeURI(searchTerm),
  };
  const query = Object.entries(terms)
    .map(([key, value]) => `${key}:${value}`)
    .join(' ');
  const { data, loading, refetch, fetchMore } = useListItemsQuery({
    variables: { query, first: limit },
    fetchPolicy,
  });
  const found = data?.listItems;
  return {
    listItems: (found?.nodes ?? []) as RecipeListItemDataFragment[],
    data: found,
    loading,
    cursor: found?.pageInfo.endCursor,
    hasNextPage: found?.pageInfo.hasNextPage ?? false,
    refetch,
    fetchMore,
  };
}
