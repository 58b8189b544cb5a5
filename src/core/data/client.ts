import { ApolloClient, ApolloLink, HttpLink, RefetchEventManager } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { tap, timeout } from 'rxjs';
import { HOST } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { getCachedAuthAsync } from '@/core/session/session';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { LONGEST_REQUEST_MS } from '@/core/timing/inTime';
import { cache } from './cache';
import { apolloCache } from './cachePersistence';
import { type Change, changes, tellAnswer, tellReading } from './changes';
import { freshLink } from './freshLink';
import { inBackground } from './inBackground';
import { authLink, errorLink, extensionsLink } from './links';
import { namedDaysLink } from './namedDays';
import { pusherLink } from './pusherLink';
import { wholeListLink } from './wholeListLink';

declare module '@apollo/client' {
  interface RefetchEvents {
    change: readonly Change[];
  }
}

const limitLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(timeout({ first: LONGEST_REQUEST_MS }), tap(tellAnswer)),
);

/** Reads what is in view anew, and whatever got no answer. */
const refetchEventManager = () =>
  new RefetchEventManager({
    sources: { change: () => changes },
    defaultHandler({ client, matchesRefetchOn }) {
      const reading = inBackground(() =>
        client.refetchQueries({
          include: 'active',
          onQueryUpdated(query) {
            const { error } = query.getCurrentResult();
            return matchesRefetchOn(query) || Boolean(error && !CombinedGraphQLErrors.is(error));
          },
        }),
      );
      void tellReading(reading);
    },
  });

export const createClient = (): ApolloClient =>
  new ApolloClient({
    cache,
    link: ApolloLink.from([
      freshLink(),
      pusherLink,
      wholeListLink,
      namedDaysLink,
      extensionsLink,
      authLink,
      errorLink,
      limitLink,
      new HttpLink({ uri: `${HOST}/graphql` }),
    ]),
    defaultOptions: {
      watchQuery: {
        fetchPolicy: 'cache-and-network',
        notifyOnNetworkStatusChange: false,
        context: { isShown: true },
      },
    },
    refetchEventManager: refetchEventManager(),
  });

/** The first operation can then be answered from the stored cache and carries a token that works. */
export async function startClient(): Promise<void> {
  // A damaged cache must not sign anybody out.
  for (const recall of [getCachedAuthAsync, () => apolloCache.restore()]) {
    try {
      await recall();
    } catch (error) {
      console.warn('Starting without what was stored', error);
      sendError(error);
    }
  }
  reactiveApolloClient(createClient());
}
