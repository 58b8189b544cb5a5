import { expect, test } from 'vitest';
import { connectionChange } from './connectionChange';

type User = Parameters<typeof connectionChange>[0];

const google = (shown = true, accessible = false) => ({
  googleAccountConnected: true,
  googleAccounts: [{ id: 'g', internalGoogleCalendars: [{ id: 'work', import: shown }] }],
  latestGoogleAccount: { id: 'g', email: 'nora@example.com', allUsersAccess: [{ id: 's', accessible }] },
});
const others = (...providers: string[]) => ({
  externalCalendarAccounts: providers.map((providerName) => ({ id: providerName, providerName })),
});
const outlook = (shown: boolean, accessible = false) => ({
  externalCalendarAccounts: [
    {
      id: 'o',
      providerName: 'live_connect',
      calendars: [{ id: 'team', import: shown }],
      allUsersAccess: [{ id: 's', accessible }],
    },
  ],
});

test.each([
  ['the first Google account', {}, google(), { action: 'connect', source: 'google' }],
  ['its end', google(), {}, { action: 'disconnect', source: 'google' }],
  ['another choice of its calendars', google(), google(false), { action: 'modify', source: 'google' }],
  [
    'Outlook beside Google',
    google(),
    { ...google(), ...others('live_connect') },
    { action: 'connect', source: 'live_connect' },
  ],
  ['two at once', {}, others('exchange', 'apple'), { action: 'connect', source: 'exchange' }],
  [
    'another choice of calendars elsewhere',
    outlook(true),
    outlook(false),
    { action: 'modify', source: 'internal' },
  ],
  ['sharing with somebody', outlook(true), outlook(true, true), undefined],
  ['sharing of a Google account', google(), google(true, true), undefined],
])('tells %s', (_, before, after, expected) => {
  expect(connectionChange(before as User, after as User)).toEqual(expected);
});
