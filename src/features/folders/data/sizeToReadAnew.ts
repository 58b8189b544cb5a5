import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';

interface PagedList {
  nodes: readonly unknown[] | null;
  pageInfo: { hasNextPage: boolean };
}

/** All that is shown, not only the first page: a shorter list would scroll away under the reader. */
export function sizeToReadAnew(list: PagedList | null | undefined): number {
  const shown = list?.nodes?.length ?? 0;
  return list?.pageInfo.hasNextPage ? shown : shown + DEFAULT_PAGINATION_SIZE;
}
