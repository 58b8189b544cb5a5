import { randomUUID } from 'node:crypto';
import { hashToken, randomToken } from '../../secrets.ts';
import type { Resolvers } from '../../types.generated.ts';

const TOKEN_MINUTES = 30;

export const calendars: Resolvers = {
  Mutation: {
    createAuthenticatedWebviewToken: (_, __, { store, viewer, now }) => {
      const tokens = store.table('webviewTokens');
      for (const { id, expiresAt } of tokens.where('personId', viewer.id))
        if (Date.parse(expiresAt) < now().getTime()) tokens.delete(id);
      const authenticatedWebviewToken = randomToken();
      tokens.put({
        id: randomUUID(),
        personId: viewer.id,
        tokenHash: hashToken(authenticatedWebviewToken),
        expiresAt: new Date(now().getTime() + TOKEN_MINUTES * 60_000).toISOString(),
      });
      return { authenticatedWebviewToken };
    },
  },

  AuthenticatedUser: {
    googleAccountConnected: () => false,
    googleAccounts: () => [],
    externalCalendarAccounts: () => [],
  },
};
