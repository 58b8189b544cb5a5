import { randomUUID } from 'node:crypto';
import { hashToken, randomToken } from '../../signIn/secrets.ts';
import type { Resolvers } from '../../types.generated.ts';

const TOKEN_MINUTES = 30;

export const calendars: Resolvers = {
  Mutation: {
    createAuthenticatedWebviewToken: (_, __, { store, viewer, now }) => {
      const authenticatedWebviewToken = randomToken();
      store.table('webviewTokens').put({
        id: randomUUID(),
        personId: viewer.id,
        tokenHash: hashToken(authenticatedWebviewToken),
        expiresAt: new Date(now().getTime() + TOKEN_MINUTES * 60_000).toISOString(),
      });
      return { authenticatedWebviewToken };
    },
    updateUserExternalCalendarAccountAccess: () => {
      throw new Error("Calendars of other services can't be connected here.");
    },
  },

  AuthenticatedUser: {
    googleAccountConnected: () => false,
    googleAccounts: () => [],
    externalCalendarAccounts: () => [],
  },
};
