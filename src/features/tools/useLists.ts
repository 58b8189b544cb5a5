import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { orKnown } from '@/core/timing/orKnown';
import {
  ListsDocument,
  type ListsQuery,
  type ListTypeEnum,
  useListsQuery,
} from '@/graphql/operations.generated';

const PATIENCE_MS = 1000;

interface ListsFilter {
  /** One folder, or several. */
  discussionId?: string | readonly string[] | null | undefined;
  listIds?: readonly string[] | undefined;
  sortBy?: string;
  type?: ListTypeEnum | undefined;
  limit?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
}

interface ListsOptions extends ListsFilter {
  /** Asks nothing until `runQuery` is called. */
  useLazyQuery?: boolean;
}

interface ListsRequest {
  variables: { query: string; first: number };
  fetchPolicy: WatchQueryFetchPolicy;
}

type Nodes = NonNullable<NonNullable<ListsQuery['lists']>['nodes']>;
export type ListSummary = Extract<Nodes[number], { id: string }>;

/** Of kinds that the query doesn't know, the server sends empty records. */
const recordsOf = (answer: ListsQuery | undefined) =>
  (answer?.lists?.nodes ?? []).filter((list): list is ListSummary => Boolean(list?.id));

function buildRequest(filter: ListsFilter): ListsRequest {
  const { discussionId, listIds, sortBy = 'name', type, limit = 250 } = filter;
  const terms = {
    sort: sortBy,
    list_type: type,
    discussion_id: [discussionId ?? []].flat().join(','),
    id: listIds?.join(','),
  };
  const query = Object.entries(terms)
    .filter(([, value]) => value)
    .map(([key, value]) => `${key}:${value}`)
    .join(' ');
  return { variables: { query, first: limit }, fetchPolicy: filter.fetchPolicy ?? 'cache-and-network' };
}

/** Lists by folder, kind or id. */
export function useLists({ useLazyQuery = false, ...filter }: ListsOptions) {
  const client = useApolloClient();
  const hasTarget = Boolean(filter.listIds?.length || [filter.discussionId ?? []].flat().length);
  const buildQuery = (overrides: ListsFilter = {}) => buildRequest({ ...filter, ...overrides });
  const { data, loading, error } = useListsQuery({ ...buildQuery(), skip: useLazyQuery || !hasTarget });
  /** What is stored does where the line is slow or missing. That there are none only the server can say. */
  const runQuery = async ({ variables }: ListsRequest) => {
    const stored = recordsOf(client.readQuery({ query: ListsDocument, variables }) ?? undefined);
    const request = client.query({ query: ListsDocument, variables, fetchPolicy: 'network-only' });
    const answer = request.then(({ data }) => recordsOf(data));
    return stored.length > 0 ? orKnown(answer, stored, PATIENCE_MS) : answer;
  };
  return { loading, error, lists: recordsOf(data), buildQuery, runQuery };
}
