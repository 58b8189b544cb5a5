import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { mergeMap, of, tap } from 'rxjs';

/** What shows items of lists, which people tick and move all the time. */
const SHOWING_ITEMS = ['List', 'Lists', 'Stack', 'Stacks', 'PinnedTools', 'AllTodos'];

/**
 * An answer that was on its way while a change was saved may lack it, and would undo it on the screen: it is asked
 * for again.
 */
export function askAgainLink(): ApolloLink {
  let changes = 0;
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.MUTATION)
      return forward(operation).pipe(tap(() => changes++));
    if (!SHOWING_ITEMS.includes(operation.operationName ?? '')) return forward(operation);
    const ask = (): ReturnType<typeof forward> => {
      const before = changes;
      return forward(operation).pipe(mergeMap((answer) => (changes === before ? of(answer) : ask())));
    };
    return ask();
  });
}
