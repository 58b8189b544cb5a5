import { once } from 'node:events';
import { createServer, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { hostsOfTests } from '../../proxy/guardedFetch.ts';
import { type Backend, startBackend } from '../../server.ts';
import { Stopwatch } from '../../stopwatch.ts';
import { ask, signIn } from '../../testing.ts';
import { readAgain, readDue } from './readAgain.ts';

let backend: Backend;
let school: Server;
let address: string;
/** What the school hands out; nothing while its site is down. */
let day: string | undefined = '20270512';
let extra = '';
/** How many of its next answers break off before their end. */
let broken = 0;
let time = '2027-05-12T14:00:00Z';

beforeAll(async () => {
  backend = await startBackend({ demo: true, now: () => new Date(time) });
  school = createServer((_, response) => {
    const trip = `BEGIN:VEVENT\nUID:1\nSUMMARY:School trip\nDTSTART;VALUE=DATE:${day}\n${extra}END:VEVENT`;
    const end = broken > 0 ? '' : '\nEND:VCALENDAR';
    broken -= 1;
    if (day) response.end(`BEGIN:VCALENDAR\nX-WR-CALNAME:School\n${trip}${end}`);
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

async function openPage(person: string): Promise<string> {
  const open = 'mutation { createAuthenticatedWebviewToken(input: {}) { authenticatedWebviewToken } }';
  return (await as(person, open)).data.createAuthenticatedWebviewToken.authenticatedWebviewToken;
}

async function send(key: string, fields: Record<string, string>): Promise<number> {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  const answer = await fetch(`${backend.url}/webview/cronofy_auth?provider_name=apple&key=${key}`, {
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
  const key = await openPage('nora');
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

test('of a stranger nothing is read, however much they send', async () => {
  const options = { method: 'POST', headers: { 'content-length': 20e6 } };
  const stranger = request(`${backend.url}/webview/auth?key=guessed`, options);
  stranger.write('x');
  const [{ statusCode }] = await once(stranger, 'response');
  expect(statusCode).toBe(403);
  stranger.destroy();
});

test('what breaks off on its way is asked for again, and taken once it comes so twice', async () => {
  const { store, service } = backend;
  const readSchool = () => readAgain(service, store.table('outsideCalendars').all()[0]!);
  [day, extra, broken] = ['20270512', '', 1];
  await send(await openPage('sam'), { do: 'connect', address });
  expect(store.table('outsideCalendars').all()).toMatchObject([{ brokenOffAt: null }]);

  [day, broken] = ['20270513', 3];
  await readSchool();
  expect(await trips('sam')).toEqual(['2027-05-12']);
  extra = 'LOCATION:Zoo\n';
  await readSchool();
  expect(await trips('sam')).toEqual(['2027-05-12']);
  await readSchool();
  expect(await trips('sam')).toEqual(['2027-05-13']);
  day = '20270514';
  await readSchool();
  expect(await trips('sam')).toEqual(['2027-05-14']);
  expect(store.table('outsideCalendars').all()).toMatchObject([{ brokenOffAt: null, unreadSince: null }]);
});

test('all calendars of a person share the time in which they are read again', async () => {
  const { service } = backend;
  const key = await openPage('maya');
  day = '20270512';
  for (const name of ['a', 'b', 'c']) await send(key, { do: 'connect', address: `${address}?${name}` });
  const work = vi.spyOn(Stopwatch.prototype, 'ms', 'get').mockReturnValue(2000);
  const readAt = async (hour: string, newDay: string) => {
    [time, day] = [`2027-05-12T${hour}:00:00Z`, newDay];
    await readDue(service);
    return trips('maya');
  };
  expect(await readAt('15', '20270513')).toEqual(['2027-05-13', '2027-05-13', '2027-05-12']);
  expect(await readAt('16', '20270514')).toEqual(['2027-05-14', '2027-05-13', '2027-05-14']);
  work.mockRestore();
});

test('birthdays come with the days that are asked for, not all with every page', async () => {
  [day, extra] = ['20200512', 'RRULE:FREQ=YEARLY\n'];
  await send(await openPage('rose'), { do: 'connect', address });
  expect(await trips('rose')).toEqual(['2027-05-12']);
  const { data } = await as('rose', '{ userFamilyDuties(userIds: []) { source } }');
  expect(data.userFamilyDuties).not.toContainEqual({ source: 'apple' });
});
