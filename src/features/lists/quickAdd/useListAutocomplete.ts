import { useEffect, useState } from 'react';
import { useFuse } from '@/core/texts/useFuse';
import { readItemNames } from '@/features/folders/data/itemNameStore';
import type { ListTypeEnum } from '@/graphql/operations.generated';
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
