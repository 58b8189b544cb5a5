import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { BehaviorSubject, filter, finalize, mergeMap, of, take, timeout } from 'rxjs';
import { countChanges, tellChange } from './changes';
import { isInBackground } from './inBackground';

const PATIENCE_MS = 5000;

/**
 * No answer from before a change undoes it: an answer waits until nothing is being saved, and is asked for again if
 * anything has changed since. Changes that never stop hold it up for a few seconds only. A query that changes something
 * itself says so by `saves` in its context: it is sent once.
 */
export function freshLink(patience = PATIENCE_MS): ApolloLink {
  const saving = new BehaviorSubject(0);
  const saved = saving.pipe(
    filter((count) => count === 0),
    take(1),
  );
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.SUBSCRIPTION) return forward(operation);
    if (operation.operationType === OperationTypeNode.MUTATION || operation.getContext().saves) {
      saving.next(saving.value + 1);
      return forward(operation).pipe(
        finalize(() => {
          // In this order: what waits for the end of saving must know by then that something has changed.
          tellChange();
          saving.next(saving.value - 1);
        }),
      );
    }
    if (isInBackground()) operation.setContext({ inBackground: true });
    const end = Date.now() + patience;
    const ask = (): ReturnType<typeof forward> => {
      const before = countChanges();
      return forward(operation).pipe(
        mergeMap((answer) =>
          saved.pipe(
            timeout({ first: Math.max(end - Date.now(), 0), with: () => of(0) }),
            mergeMap(() => {
              if (countChanges() === before) return of(answer);
              if (Date.now() < end) return ask();
              // Whoever asked meanwhile was given this answer too.
              setTimeout(tellChange);
              return of(answer);
            }),
          ),
        ),
      );
    };
    return ask();
  });
}
