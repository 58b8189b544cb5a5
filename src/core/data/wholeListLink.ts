import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { mergeMap, of } from 'rxjs';

interface Connection {
  nodes: readonly unknown[];
  pageInfo: { hasNextPage?: boolean };
}

function connectionIn(record: unknown): Connection | undefined {
  if (!record || typeof record !== 'object' || Array.isArray(record)) return undefined;
  const { nodes, pageInfo } = record as Partial<Connection>;
  if (nodes && pageInfo) return { nodes, pageInfo };
  for (const value of Object.values(record)) {
    const found = connectionIn(value);
    if (found) return found;
  }
  return undefined;
}

/** All that is shown, and what may have come behind it: a shorter list would scroll away under the reader. */
function sizeOf({ client, query, variables }: ApolloLink.Operation): number {
  const { nodes, pageInfo } = connectionIn(client.readQuery({ query, variables })) ?? {};
  if (!nodes || nodes.length <= variables.first) return variables.first;
  return pageInfo?.hasNextPage ? nodes.length : nodes.length + variables.first;
}

/** A list that is read anew comes with all pages that are loaded, also with one that arrived meanwhile. */
export const wholeListLink = new ApolloLink((operation, forward) => {
  const { first, after } = operation.variables;
  if (operation.operationType !== OperationTypeNode.QUERY || !first || after) return forward(operation);
  const ask = (): ReturnType<typeof forward> => {
    const size = sizeOf(operation);
    const variables = { ...operation.variables, first: size };
    return forward(Object.create(operation, { variables: { value: variables } })).pipe(
      mergeMap((answer) => (sizeOf(operation) > size ? ask() : of(answer))),
    );
  };
  return ask();
});
