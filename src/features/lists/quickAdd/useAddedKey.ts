import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { lastAddedId } from './newItems';
import { isNewRow, isRowOf } from './newRow';

interface LoadedList {
  hasNextPage: boolean;
  handleFetchMore: () => void;
}

/** The row of what was typed last. A long list is loaded as far as the place that it gets. */
export function useAddedKey(
  rows: readonly { id?: string; key: string }[],
  { hasNextPage, handleFetchMore }: LoadedList,
): string | undefined {
  const addedId = useReactiveVar(lastAddedId);
  const added = addedId === undefined ? undefined : rows.find((row) => isRowOf(addedId, row));
  // Until the list has been read anew, it shows at the top what was typed.
  const isFurtherOn = addedId !== undefined && !added && hasNextPage && !rows.some(isNewRow);
  const loadMore = useEffectEvent(handleFetchMore);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page may hold it
  useEffect(() => {
    if (isFurtherOn) loadMore();
  }, [isFurtherOn, rows.length]);
  return added?.key;
}
