import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { concat, EMPTY, finalize, mergeMap, of, take, timeout } from 'rxjs';
import { beginSaving, countChanges, PATIENCE_MS, saved, tellChange } from './changes';
import { isInBackground } from './inBackground';

/** Whether a screen waits for it with nothing to show. */
const isFirst = ({ client, query, variables, getContext }: ApolloLink.Operation, answer: ApolloLink.Result) =>
  getContext().isShown && !answer.errors && client.readQuery({ query, variables }) === null;

/**
 * No answer from before a change undoes it: an answer waits until nothing is being saved, and is asked for again if
 * anything has changed since. Changes that never stop hold it up for a few seconds only, and the first answer for a
<<<<<<< HEAD
 * screen is shown meanwhile. A query that changes something itself says so by `saves` in its context: it is sent once. A
 * change that shows whatever an answer says, as ticks do, holds up none by `isCovered`.
=======
 * screen is shown meanwhile. A query that changes something itself says so by `saves` in its context: it is sent once.
 * What is saved often says by `change` there what it concerns.
>>>>>>> d77b1bc (Read the reminders again only after what may change them: each tick in a shopping list and each pause in a note asked for all of them)
 */
export function freshLink(patience = PATIENCE_MS): ApolloLink {
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.SUBSCRIPTION) return forward(operation);
    if (operation.operationType === OperationTypeNode.MUTATION || operation.getContext().saves) {
      const end = operation.getContext().isCovered ? () => {} : beginSaving();
      return forward(operation).pipe(
        finalize(() => {
          // In this order: what waits for the end of saving must know by then that something has changed.
          tellChange(operation.getContext().change);
          end();
        }),
      );
    }
    if (isInBackground()) operation.setContext({ inBackground: true });
    const end = Date.now() + patience;
    const ask = (): ReturnType<typeof forward> => {
      const before = countChanges();
      return forward(operation).pipe(
        mergeMap((answer) => {
          const [now, later] = isFirst(operation, answer) ? [of(answer), EMPTY] : [EMPTY, of(answer)];
          const fresh = saved.pipe(
            take(1),
            timeout({ first: Math.max(end - Date.now(), 0), with: () => of(0) }),
            mergeMap(() => {
              if (countChanges() === before) return later;
              if (Date.now() < end) return ask();
              // Whoever asked meanwhile was given this answer too.
              setTimeout(tellChange);
              return later;
            }),
          );
          return concat(now, fresh);
        }),
      );
    };
    return ask();
  });
}
