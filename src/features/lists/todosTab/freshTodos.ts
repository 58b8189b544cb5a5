// The to-dos of the tab, as the cache keeps them. All that changes to-dos goes through here: an answer that was on
// its way before a change never undoes it.
import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { reactiveApolloClient, reactiveShowOverdueTodos } from '@/core/state/reactiveVariables';
import { AllTodosDocument, type AllTodosQuery, TodoCountsDocument } from '@/graphql/operations.generated';
import {
  buildQueryVariablesFromSettings,
  getOverdueCheckVariables,
  getTodoCountsQueryVariables,
} from './todosQuery';

let changesUnderWay = 0;
let refreshes = 0;

const read = <Data, Variables extends OperationVariables>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) => client.query({ query, variables, fetchPolicy: 'no-cache', context: { queryDeduplication: false } });

async function checkForOverdueItems(client: ApolloClient): Promise<boolean> {
  try {
    const { data } = await read(client, AllTodosDocument, getOverdueCheckVariables());
    return Boolean(data?.todos?.nodes?.length);
  } catch {
    return false;
  }
}

/** Reads list and counts anew, with all pages that are loaded: who has scrolled far stays there. */
export async function refreshTodos(): Promise<void> {
  const client = reactiveApolloClient();
  // Each change reads them at its end.
  if (!client || changesUnderWay > 0) return;
  refreshes += 1;
  const own = refreshes;
  const list = { query: AllTodosDocument, variables: buildQueryVariablesFromSettings() };
  const counts = { query: TodoCountsDocument, variables: getTodoCountsQueryVariables() };
  const loaded = client.readQuery(list)?.todos?.nodes?.length ?? 0;
  const first = Math.max(loaded, DEFAULT_PAGINATION_SIZE);
  const [todos, numbers, isAnyOverdue] = await Promise.all([
    read(client, list.query, { ...list.variables, first }),
    read(client, counts.query, counts.variables).catch(() => undefined),
    checkForOverdueItems(client),
  ]);
  if (own !== refreshes || changesUnderWay > 0) return;
  if (todos.data) client.writeQuery({ ...list, data: todos.data });
  if (numbers?.data) client.writeQuery({ ...counts, data: numbers.data });
  reactiveShowOverdueTodos(isAnyOverdue);
}

/** Runs a mutation of to-dos and reads them anew once nothing else changes them. */
export async function changeTodos<Result>(change: () => Promise<Result>): Promise<Result> {
  changesUnderWay += 1;
  try {
    return await change();
  } finally {
    changesUnderWay -= 1;
    refreshTodos().catch(() => {});
  }
}

/** Shows the tab's list in another order before the server answers. The result takes it back. */
export function showTodosInOrder(keys: readonly string[]): () => void {
  const client = reactiveApolloClient();
  const list = { query: AllTodosDocument, variables: buildQueryVariablesFromSettings() };
  const before = client?.readQuery(list);
  if (!client || !before?.todos?.nodes) return () => {};
  const places = new Map(keys.map((key, index) => [key, index]));
  const place = ({ key }: { key: string }) => places.get(key) ?? keys.length;
  const nodes = [...before.todos.nodes].sort((one, other) => place(one) - place(other));
  const show = (data: AllTodosQuery) => void client.writeQuery({ ...list, data });
  show({ ...before, todos: { ...before.todos, nodes } });
  return () => show(before);
}
