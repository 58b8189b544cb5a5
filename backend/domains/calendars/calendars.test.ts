import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { hostsOfTests } from '../../proxy/guardedFetch.ts';
import { type Backend, startBackend } from '../../server.ts';
import { ask, signIn } from '../../testing.ts';
import { readAgain } from './readAgain.ts';

let backend: Backend;
let school: Server;
let address: string;
/** What the school hands out; nothing while its site is down. */
let day: string | undefined = '20270512';
let extra = '';

beforeAll(async () => {
  backend = await startBackend({ demo: true, now: () => new Date('2027-05-12T14:00:00Z') });
  school = createServer((_, response) => {
    const trip = `BEGIN:VEVENT\nUID:1\nSUMMARY:School trip\nDTSTART;VALUE=DATE:${day}\n${extra}END:VEVENT`;
    if (day) response.end(`BEGIN:VCALENDAR\nX-WR-CALNAME:School\n${trip}\nEND:VCALENDAR`);
    else response.writeHead(503).end();
  });
  await new Promise<void>((resolve) => school.listen(0, '127.0.0.1', resolve));
  hostsOfTests.add('school.localhost');
  address = `http://school.localhost:${(school.address() as AddressInfo).port}/trips.ics`;
});
afterAll(async () => {
  hostsOfTests.delete('school.localhost');
  school.close();
  await backend.close();
});

const as = (person: string, query: string, variables?: object) =>
  // biome-ignore lint/suspicious/noExplicitAny: answers are read field by field
  ask<any>(backend, signIn(backend, `person-${person}`).access_token, query, variables);

async function trips(person: string): Promise<string[]> {
  const query =
    '{ dailyPlanItems(userIds: [], date: "2027-05-10", endDate: "2027-05-20") { name startDate source } }';
  const { data } = await as(person, query);
  return data.dailyPlanItems.flatMap((event: { name: string; startDate: string }) =>
    event.name === 'School trip' ? event.startDate : [],
  );
}

async function send(key: string, fields: Record<string, string>): Promise<number> {
  const body = new FormData();
  for (const [name, value] of Object.entries({ key, ...fields })) body.append(name, value);
  const answer = await fetch(`${backend.url}/webview/cronofy_auth?provider_name=apple`, {
    method: 'POST',
    body: body as never,
  });
  return answer.status;
}

const share = (person: string, accountId: string, accessible: boolean) =>
  as(
    person,
    `mutation ($input: UpdateUserExternalCalendarAccountAccessInput!) {
      updateUserExternalCalendarAccountAccess(input: $input) {
        googleAccount { id }
        externalCalendarAccount { allUsersAccess { accessible otherUser { firstName } } }
      }
    }`,
    { input: { providerName: 'apple', accountId, userIds: ['person-sam'], accessible } },
  );

test('a connected calendar is its owner’s until it is shared, and follows what changes there', async () => {
  const { store, service } = backend;
  expect(await send('guessed', { do: 'connect', address })).toBe(403);
  const made = await as(
    'nora',
    'mutation { createAuthenticatedWebviewToken(input: {}) { authenticatedWebviewToken } }',
  );
  const key = made.data.createAuthenticatedWebviewToken.authenticatedWebviewToken;
  expect(await send(key, { do: 'connect', address: 'http://127.0.0.1/' })).toBe(403);
  expect(await send(key, { do: 'connect', address })).toBe(200);
  expect([await trips('nora'), await trips('sam')]).toEqual([['2027-05-12'], []]);

  const [account] = store.table('calendarAccounts').all();
  expect((await share('sam', account?.id ?? '', true)).errors).toHaveLength(1);
  const { data } = await share('nora', account?.id ?? '', true);
  const { googleAccount, externalCalendarAccount } = data.updateUserExternalCalendarAccountAccess;
  expect(googleAccount).toBeNull();
  // Leo has no sign-in of his own.
  expect(externalCalendarAccount.allUsersAccess).toEqual([
    { accessible: true, otherUser: { firstName: 'Sam' } },
    { accessible: false, otherUser: { firstName: 'Maya' } },
    { accessible: false, otherUser: { firstName: 'Rose' } },
  ]);
  expect(await trips('sam')).toEqual(['2027-05-12']);

  const calendar = () => store.table('outsideCalendars').all()[0]!;
  day = '20270513';
  await readAgain(service, calendar());
  expect(await trips('sam')).toEqual(['2027-05-13']);
  const [unreadSince, stays] = ['2027-05-12T14:00:00.000Z', ['2027-05-13']];
  [day, extra] = ['20270514', `EXDATE:${'20270512,'.repeat(60_000)}\n`];
  await readAgain(service, calendar());
  expect([await trips('nora'), calendar().unreadSince]).toEqual([stays, unreadSince]);
  day = undefined;
  await readAgain(service, calendar());
  expect([await trips('nora'), calendar().unreadSince]).toEqual([stays, unreadSince]);

  const event = store.table('events').where('calendarId', calendar().id)[0];
  const destroy = `mutation { destroyDailyPlanItem(input: { dailyPlanItemId: "${event?.id}" }) { dailyPlanItemId } }`;
  expect((await as('nora', destroy)).errors).toHaveLength(1);
  await send(key, { do: 'choose' });
  expect([await trips('nora'), await trips('sam')]).toEqual([[], []]);
  await send(key, { do: 'disconnect' });
  expect(store.table('events').get(event?.id)).toBeUndefined();
});
