import type { Context } from '../../context.ts';
import { notThere } from '../../notThere.ts';
import type { CalendarAccount } from '../../records.ts';
import { issueWebviewToken } from '../../signIn/webviewTokens.ts';
import type { Resolvers } from '../../types.generated.ts';
import { accountsOf, announceCalendars, peopleToShareWith, viewersOf } from './accounts.ts';

const isGoogle = ({ source }: CalendarAccount) => source === 'google';

const nameOf = ({ id }: CalendarAccount, _: object, { store }: Context) =>
  store.table('outsideCalendars').where('accountId', id)[0]?.name;

const calendarsOf = ({ id }: CalendarAccount, _: object, { store }: Context) =>
  store.table('outsideCalendars').where('accountId', id);

const ownerOf = ({ personId }: CalendarAccount, _: object, { store }: Context) =>
  store.table('people').get(personId);

const accessOf = (account: CalendarAccount, _: object, context: Context) =>
  peopleToShareWith(context, account).map((otherUser) => ({
    id: `${account.id}-${otherUser.id}`,
    accessible: account.sharedWithIds.includes(otherUser.id),
    otherUser,
  }));

export const calendars = {
  Mutation: {
    createAuthenticatedWebviewToken: (_, __, context) => ({
      authenticatedWebviewToken: issueWebviewToken(context),
    }),
    updateUserExternalCalendarAccountAccess: (_, { input }, context) => {
      const before = accountsOf(context, context.viewer.id).find(({ id }) => id === input.accountId);
      if (!before) throw notThere();
      const shareableIds = new Set(peopleToShareWith(context, before).map(({ id }) => id));
      const others = before.sharedWithIds.filter((id) => !input.userIds.includes(id));
      const account = context.store.table('calendarAccounts').update(before.id, {
        sharedWithIds: input.accessible
          ? [...others, ...new Set(input.userIds.filter((id) => shareableIds.has(id)))]
          : others,
      });
      announceCalendars(context, [...viewersOf(context, before), ...viewersOf(context, account)]);
      return isGoogle(account) ? { googleAccount: account } : { externalCalendarAccount: account };
    },
  },

  AuthenticatedUser: {
    googleAccountConnected: ({ id }, _, context) => accountsOf(context, id).some(isGoogle),
    googleAccounts: ({ id }, _, context) => accountsOf(context, id).filter(isGoogle),
    latestGoogleAccount: ({ id }, _, context) => accountsOf(context, id).find(isGoogle),
    externalCalendarAccounts: ({ id }, _, context) =>
      accountsOf(context, id).filter((account) => !isGoogle(account)),
  },
  GoogleAccount: {
    email: nameOf,
    importing: () => false,
    user: ownerOf,
    allUsersAccess: accessOf,
    internalGoogleCalendars: calendarsOf,
  },
  InternalGoogleCalendar: {
    import: ({ shown }) => shown,
    googleAccount: ({ accountId }, _, { store }) => store.table('calendarAccounts').get(accountId),
  },
  ExternalCalendarAccount: {
    providerName: ({ source }) => source,
    name: nameOf,
    user: ownerOf,
    allUsersAccess: accessOf,
    calendars: calendarsOf,
  },
  ExternalCalendar: {
    summary: ({ name }) => name,
    import: ({ shown }) => shown,
  },
} satisfies Resolvers;
