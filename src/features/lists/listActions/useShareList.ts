import { useApolloClient } from '@apollo/client/react';
import { share } from '@/core/reporting/share';
import type { ListItemRecord, ListRecord } from '@/features/tools/listRecord';
import { ListDocument, type ListTypeEnum } from '@/graphql/operations.generated';
import type { SectionEntry } from '../data/grouping';
import { translateGroupedTasksToShareableText } from './shareableText';

/** So many items at most go into a text. */
const SHARED_ITEMS = 250;

interface ShareListOptions {
  listId: string;
  listType: ListTypeEnum;
  /** Which items the text holds. */
  query: string;
  group: (list: ListRecord) => readonly (ListItemRecord | SectionEntry)[];
}

/** Sends a list to somebody as a text. */
export function useShareList({ listId, listType, query, group }: ShareListOptions) {
  const client = useApolloClient();
  return async function buildShareList(): Promise<void> {
    const variables = { listId, first: SHARED_ITEMS, query };
    // What was read for an earlier text may lack the newest items.
    const answer = await client
      .query({ query: ListDocument, variables, fetchPolicy: 'network-only' })
      .catch(() => ({ data: undefined }));
    const list = answer.data?.list as ListRecord | null | undefined;
    if (list) await share(translateGroupedTasksToShareableText(group(list)), listType);
  };
}
