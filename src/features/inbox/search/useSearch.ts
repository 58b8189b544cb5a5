import type { WatchQueryFetchPolicy } from '@apollo/client';
import { type SearchQuery, useSearchQuery } from '@/graphql/operations.generated';

export type SearchResult = NonNullable<SearchQuery['search']>[number];
export type ResultOf<Type extends SearchResult['__typename']> = SearchResult & { __typename: Type };

interface SearchOptions {
  term: string;
  /** Type keys; none stands for all. */
  filterOptions: readonly string[];
  skip: boolean;
  fetchPolicy?: WatchQueryFetchPolicy;
}

/** An item counts as what its list is. */
export const typeKeyOf = (result: SearchResult): string | undefined =>
  result.__typename === 'ListItem' ? result.list?.__typename : result.__typename;

export function useSearch({ term, filterOptions, skip, fetchPolicy = 'cache-and-network' }: SearchOptions) {
  const { data, loading } = useSearchQuery({ variables: { term }, skip, fetchPolicy });
  const allSearchResults: readonly SearchResult[] = (!skip && data?.search) || [];
  const filteredSearchResults =
    filterOptions.length === 0
      ? allSearchResults
      : allSearchResults.filter((result) => filterOptions.includes(typeKeyOf(result) ?? ''));
  // Without an answer nobody knows that there is nothing.
  const isOnItsWay = loading || (!skip && !data);
  return { allSearchResults, filteredSearchResults, loading: isOnItsWay };
}
