import { useEffect, useState } from 'react';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { useFuse } from '@/shared/components/search/useFuse';
import { readItemNames } from '../suggestions/itemNameStore';
import type { SuggestionSource } from './suggestion';

const noNames: readonly string[] = [];

/** Suggests names that were used in the folder before. */
export function useListAutocomplete(
  listType: ListTypeEnum,
  discussionId: string | undefined,
): SuggestionSource {
  const [names, setNames] = useState(noNames);
  useEffect(() => {
    if (listType !== 'ShoppingList') readItemNames(listType, discussionId).then(setNames, () => {});
  }, [listType, discussionId]);
  const searcher = useFuse(names);
  return {
    search: async (text) => ({
      hits: searcher.search(text, 3).map(({ item }) => ({ name: item, category: '', objectID: item })),
    }),
  };
}
