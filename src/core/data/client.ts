import { ApolloClient, ApolloLink, HttpLink } from '@apollo/client';
import { HOST } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { getCachedAuthAsync } from '@/core/session/session';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { askAgainLink } from './askAgain';
import { cache } from './cache';
import { apolloCache } from './cachePersistence';
import { authLink, errorLink } from './links';
import { pusherLink } from './pusherLink';

export const createClient = (): ApolloClient =>
  new ApolloClient({
    cache,
    link: ApolloLink.from([
      askAgainLink(),
      authLink,
      errorLink,
      pusherLink,
      new HttpLink({ uri: `${HOST}/graphql` }),
    ]),
  });

/** The first operation can then be answered from the stored cache and carries a token that works. */
export async function startClient(): Promise<void> {
  // A damaged cache must not sign anybody out.
  for (const recall of [() => apolloCache.restore(), getCachedAuthAsync]) {
    try {
      await recall();
    } catch (error) {
      console.warn('Starting without what was stored', error);
      sendError(error);
    }
  }
  reactiveApolloClient(createClient());
}
