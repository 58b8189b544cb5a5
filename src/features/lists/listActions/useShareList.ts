import { useApolloClient } from '@apollo/client/react';
import { share } from '@/core/reporting/share';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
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
  const sayNotShared = useNotSavedNotice('Not shared');
  return async function buildShareList(): Promise<void> {
    const variables = { listId, first: SHARED_ITEMS, query };
    try {
      // What was read for an earlier text may lack the newest items.
      const { data } = await client.query({ query: ListDocument, variables, fetchPolicy: 'network-only' });
      const list = data?.list as ListRecord | null | undefined;
      if (list) await share(translateGroupedTasksToShareableText(group(list)), listType);
    } catch (error) {
      sayNotShared(error);
    }
  };
}
