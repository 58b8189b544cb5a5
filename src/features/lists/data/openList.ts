// The list on screen, as the cache keeps it. All that changes it goes through here: an answer that was on its way
// before a change never undoes it.
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { reactiveApolloClient, reactiveListQueryVar } from '@/core/state/reactiveVariables';
import { ListDocument, type ListQuery } from '@/graphql/operations.generated';

export interface ListVariables {
  listId: string;
  first: number;
  query: string | undefined;
}

export const openListVariables = (listId: string): ListVariables => ({
  listId,
  first: DEFAULT_PAGINATION_SIZE,
  query: reactiveListQueryVar(),
});

const changesUnderWay = new Map<string, number>();
const newestRefetch = new Map<string, number>();
let refetches = 0;

export const isListChanging = (listId: string): boolean => (changesUnderWay.get(listId) ?? 0) > 0;

/** Reads a list anew, with all pages that are loaded: who has scrolled far stays there. */
export async function refetchList(variables: ListVariables): Promise<ListQuery | undefined> {
  const client = reactiveApolloClient();
  if (!client) return undefined;
  const key = JSON.stringify(variables);
  refetches += 1;
  const own = refetches;
  newestRefetch.set(key, own);
  const loaded = client.readQuery({ query: ListDocument, variables })?.list?.items?.nodes?.length ?? 0;
  const { data } = await client.query({
    query: ListDocument,
    variables: { ...variables, first: Math.max(variables.first, loaded) },
    fetchPolicy: 'no-cache',
    context: { queryDeduplication: false },
  });
  if (data && newestRefetch.get(key) === own && !isListChanging(variables.listId))
    client.writeQuery({ query: ListDocument, variables, data });
  return data;
}

/** Runs a mutation of the list on screen and reads the list anew once nothing else changes it. */
export async function changeOpenList<Result>(listId: string, change: () => Promise<Result>): Promise<Result> {
  changesUnderWay.set(listId, (changesUnderWay.get(listId) ?? 0) + 1);
  try {
    return await change();
  } finally {
    changesUnderWay.set(listId, (changesUnderWay.get(listId) ?? 1) - 1);
    // Also after a failure: what was shown ahead of the answer is put right.
    if (!isListChanging(listId)) refetchList(openListVariables(listId)).catch(() => {});
  }
}
