import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { concat, EMPTY, finalize, mergeMap, of, take, tap, timeout } from 'rxjs';
import {
  beginSaving,
  type Change,
  countChanges,
  countSaved,
  PATIENCE_MS,
  saved,
  tellChange,
} from './changes';
import { isInBackground } from './inBackground';
import { ownSocketId } from './pusherLink';

/** Whether a screen waits for it with nothing to show. */
const isFirst = ({ client, query, variables, getContext }: ApolloLink.Operation, answer: ApolloLink.Result) =>
  getContext().isShown && !answer.errors && client.readQuery({ query, variables }) === null;

/**
 * No answer from before a change undoes it: an answer waits until nothing is being saved, and is asked for again if
 * anything has changed since. What others change without an end holds it up for a few seconds only, and the first answer
 * for a screen is shown meanwhile. In its context, what changes something says more: `saves` that it does so though it is a
 * query, which is then sent once; `isCovered` that it holds up no answer, as it shows whatever one says.
 */
export function freshLink(patience = PATIENCE_MS): ApolloLink {
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.SUBSCRIPTION) return forward(operation);
    if (operation.operationType === OperationTypeNode.MUTATION || operation.getContext().saves) {
      const end = operation.getContext().isCovered ? () => {} : beginSaving();
      // What its end tells here is told by live updates to all others.
      operation.extensions.socketId = ownSocketId();
      let changes: readonly Change[] = [{}];
      return forward(operation).pipe(
        tap(({ extensions }) => {
          if (extensions?.changes) changes = extensions.changes;
        }),
        finalize(() => {
          // In this order: what waits for the end of saving must know by then that something has changed.
          for (const change of changes) tellChange(change);
          end();
        }),
      );
    }
    if (isInBackground()) operation.setContext({ inBackground: true });
    const end = Date.now() + patience;
    const ask = (): ReturnType<typeof forward> => {
      const [before, savedBefore] = [countChanges(), countSaved()];
      return forward(operation).pipe(
        mergeMap((answer) => {
          const [now, later] = isFirst(operation, answer) ? [of(answer), EMPTY] : [EMPTY, of(answer)];
          const fresh = saved.pipe(
            take(1),
            timeout({ first: Math.max(end - Date.now(), 0), with: () => of(0) }),
            mergeMap(() => {
              if (countChanges() === before) return later;
              if (Date.now() < end || countSaved() !== savedBefore) return ask();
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
