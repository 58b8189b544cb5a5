import type { ApolloCache } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { reactiveListQueryVar } from '@/core/state/reactiveVariables';
import type { ListRecord } from '@/features/tools/listRecord';
import { ListDocument, type ListQuery } from '@/graphql/operations.generated';

/** Under which the cache keeps the list on screen. */
export const openListVariables = (listId: string) => ({
  listId,
  first: DEFAULT_PAGINATION_SIZE,
  query: reactiveListQueryVar(),
});

/** Shows a change of the list on screen. */
export function changeOpenList(
  cache: ApolloCache,
  listId: string,
  change: (list: ListRecord) => ListRecord,
): void {
  cache.updateQuery({ query: ListDocument, variables: openListVariables(listId) }, (data) => {
    const list = data?.list as ListRecord | null | undefined;
    return list ? ({ list: change(list) } as ListQuery) : undefined;
  });
}
