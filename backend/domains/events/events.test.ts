import { expect, test } from 'vitest';
import { household } from '../../household.ts';
import { answerInvitation, findInvitation } from './guests.ts';

test('An event whose answer was lost is stored once, as it was sent last', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const input = { idempotencyKey: 'once', occurringOn: '2027-05-13T14:00:00Z' };
  const add = (fields: object) =>
    ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { ...input, ...fields } } })
      .createDailyPlanItem.dailyPlanItem.id;
  const id = add({ name: 'Dentist' });
  expect(add({ name: 'Dentist, Room 3' })).toBe(id);
  expect(store.table('events').all()).toMatchObject([{ id, name: 'Dentist, Room 3' }]);

  const repeat = () =>
    ask('ann', 'CreateUserFamilyDuty', {
      input: {
        userFamilyDutyInput: {
          name: 'Training',
          rrule: 'FREQ=WEEKLY',
          originalOccurringOn: input.occurringOn,
          createdFromDailyPlanItemId: id,
          idempotencyKey: 'again',
        },
      },
    }).createUserFamilyDuty.userFamilyDuty.id;
  expect(repeat()).toBe(repeat());
  expect(store.table('events').all()).toHaveLength(0);
});

test('A day of a series goes for somebody who saw it before it was moved to another time', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const first = { originalOccurringOn: '2027-02-01T15:00:00Z', rrule: 'FREQ=WEEKLY;BYDAY=MO' };
  const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: first } })
    .createUserFamilyDuty.userFamilyDuty;
  const moved = { originalOccurringOn: '2027-02-01T17:00:00Z' };
  ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput: moved } });
  ask('ann', 'ExcludeEvent', { input: { userFamilyDutyId: id, dateTime: '2027-05-17T14:00:00Z' } });
  expect(store.table('eventSeries').get(id)?.exdates).toEqual(['2027-05-17T17:00:00.000Z']);
});

test('A change to a whole series reaches the days that were changed by themselves, except in what is their own', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const edit = (userFamilyDutyId: string, userFamilyDutyInput: object) =>
    ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId, userFamilyDutyInput } });
  // In New York the clock was an hour behind in February.
  const first = { originalOccurringOn: '2027-02-01T15:00:00Z', originalEndingOn: '2027-02-01T16:00:00Z' };
  const series = { name: 'Choir', location: 'Hall', rrule: 'FREQ=WEEKLY;BYDAY=MO', ...first };
  const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: series } })
    .createUserFamilyDuty.userFamilyDuty;
  const own = { name: 'Choir', location: 'Hall', userFamilyDutyId: id };
  const add = (fields: object) => {
    const dailyPlanItemInput = { ...own, ...fields };
    return ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } }).createDailyPlanItem
      .dailyPlanItem.id;
  };
  const elsewhere = add({
    location: 'Park',
    occurringOn: '2027-05-17T14:00:00Z',
    endingOn: '2027-05-17T15:00:00Z',
  });
  const later = add({ occurringOn: '2027-05-24T18:00:00Z', endingOn: '2027-05-24T19:00:00Z' });

  edit(id, { name: 'Singing', location: 'School', originalOccurringOn: '2027-02-01T14:30:00Z' });
  expect(store.table('events').getAll([elsewhere, later])).toMatchObject([
    { name: 'Singing', location: 'Park', occurringOn: '2027-05-17T13:30:00.000Z' },
    { name: 'Singing', location: 'School', occurringOn: '2027-05-24T18:00:00.000Z' },
  ]);
  expect(() => edit(id, { rrule: 'FREQ=WEEKLY;BYDAY=MO;UNTIL=20270131T000000Z' })).toThrow('first day');
});

test('Who is invited from outside its folder sees an event and what becomes of it, until taken out of the folder', () => {
  const { ask, changes } = household('2027-05-12T14:00:00Z');
  const folder = (userIds: string[]) =>
    ask('ann', 'CreateDiscussion', { input: { name: 'Parents', userIds } }).createDiscussion.discussion.id;
  const invite = (createdFromDiscussionId: string) => {
    const times = { occurringOn: '2027-05-13T14:00:00Z', endingOn: '2027-05-13T15:00:00Z' };
    const dailyPlanItemInput = { name: 'Dinner', createdFromDiscussionId, userIds: ['ann', 'bob'], ...times };
    return ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } }).createDailyPlanItem
      .dailyPlanItem.id;
  };
  const seen = () => ask('bob', 'events', { userIds: [], date: '2027-05-13' }).dailyPlanItems;
  const edit = (person: string, dailyPlanItemId: string, dailyPlanItemInput: object) =>
    ask(person, 'EditDailyPlanItem', { input: { dailyPlanItemId, dailyPlanItemInput } });

  const id = invite(folder([]));
  expect(seen()).toMatchObject([{ id, createdFrom: null }]);
  expect(ask('bob', 'Event', { id }).dailyPlanItem.name).toBe('Dinner');
  expect(() => edit('bob', id, { name: 'Lunch' })).toThrow('members');
  edit('ann', id, { userIds: ['ann'] });
  expect(changes.at(-1)).toEqual({ what: 'calendars', personId: 'bob' });
  expect(seen()).toEqual([]);

  const shared = folder(['bob']);
  const other = invite(shared);
  expect(seen()).toMatchObject([{ id: other }]);
  ask('ann', 'DestroyUserDiscussion', { input: { discussionId: shared, userIds: ['bob'] } });
  expect(seen()).toEqual([]);
  expect(() => ask('bob', 'Event', { id: other })).toThrow('access');
  // Whoever saves it again, with the people that it has, doesn't invite them.
  edit('ann', other, { userIds: ['ann', 'bob'] });
  expect(seen()).toEqual([]);
  const anew = invite(shared);
  expect(seen()).toMatchObject([{ id: anew }]);
  for (const change of ['InviteGuestUsers', 'DestroyUserDiscussion'])
    ask('ann', change, { input: { discussionId: shared, userIds: ['bob'] } });
  expect(seen()).toEqual([]);
});

test('A day that somebody keeps for themselves learns nothing more of a series that they no longer see', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const userFamilyDutyInput = {
    name: 'Practice',
    rrule: 'FREQ=WEEKLY',
    originalOccurringOn: '2027-05-13T14:00:00Z',
    createdFromDiscussionId: ask('ann', 'CreateDiscussion', { input: { name: 'Team', userIds: ['bob'] } })
      .createDiscussion.discussion.id,
  };
  const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput } }).createUserFamilyDuty
    .userFamilyDuty;
  const dailyPlanItemInput = {
    name: 'Practice',
    userFamilyDutyId: id,
    occurringOn: '2027-05-20T14:00:00Z',
  };
  ask('bob', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
  const rename = (name: string) => {
    ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput: { name } } });
    return store.table('events').all()[0]?.name;
  };
  expect(rename('Football')).toBe('Football');
  const discussionId = userFamilyDutyInput.createdFromDiscussionId;
  ask('ann', 'DestroyUserDiscussion', { input: { discussionId, userIds: ['bob'] } });
  expect(rename('Surprise for Bob')).toBe('Football');
});

test('Of a big party, too, each guest gets an answer of their own', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const externalAttendees = Array.from({ length: 50 }, (_, guest) => `guest${guest}@home.test`);
  const dailyPlanItemInput = { name: 'Party', externalAttendees, startDate: '2027-05-14' };
  ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
  const guests = () => store.table('events').all()[0]!.externalAttendees;
  const invitation = findInvitation(store, guests()[7]!.token)!;
  answerInvitation(invitation, { answer: 'yes', note: '', time: '' }, 'UTC');
  expect(guests().flatMap(({ status }, guest) => (status === 'accepted' ? guest : []))).toEqual([7]);
});

test('Another time asks all guests again, except whoever has proposed it', () => {
  const { ask, letters, store } = household('2027-05-12T14:00:00Z');
  const times = { occurringOn: '2027-05-14T14:00:00Z', endingOn: '2027-05-14T15:00:00Z' };
  const dailyPlanItemInput = {
    name: 'Picnic',
    externalAttendees: ['ivy@home.test', 'jon@home.test'],
    ...times,
  };
  const { id } = ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } }).createDailyPlanItem
    .dailyPlanItem;
  const guests = () =>
    [...store.table('events').all(), ...store.table('eventSeries').all()][0]!.externalAttendees;
  const answer = (guest: number, how: string, time = '') => {
    const invitation = findInvitation(store, guests()[guest]!.token)!;
    answerInvitation(invitation, { answer: how, note: '', time }, 'America/New_York');
  };
  const news = () => [guests().map(({ status }) => status), letters.splice(0).map(({ to }) => to)];
  const edit = (change: object) =>
    ask('ann', 'EditDailyPlanItem', { input: { dailyPlanItemId: id, dailyPlanItemInput: change } });
  answer(0, 'yes');
  answer(1, 'other', '2027-05-15T10:00');
  expect(news()).toEqual([
    ['accepted', 'waiting'],
    ['ivy@home.test', 'jon@home.test'],
  ]);

  ask('ann', 'HandleExternalAttendeeResponse', { input: { id: guests()[1]!.id, accept: true } });
  expect(news()).toEqual([['needs_action', 'accepted'], ['ivy@home.test']]);
  edit({ name: 'Brunch', occurringOn: '2027-05-15T14:00:00Z' });
  expect(news()).toEqual([['needs_action', 'accepted'], []]);
  edit({ occurringOn: '2027-05-16T14:00:00Z', endingOn: '2027-05-16T15:00:00Z' });
  expect(news()).toEqual([
    ['needs_action', 'needs_action'],
    ['ivy@home.test', 'jon@home.test'],
  ]);

  const weekly = { rrule: 'FREQ=WEEKLY', originalOccurringOn: '2027-05-16T14:00:00Z' };
  const userFamilyDutyInput = { name: 'Brunch', createdFromDailyPlanItemId: id, ...weekly };
  const series = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput } }).createUserFamilyDuty;
  expect(news()[1]).toHaveLength(2);
  answer(0, 'yes');
  const end = { rrule: 'FREQ=WEEKLY;UNTIL=20270801T000000Z' };
  ask('ann', 'EditUserFamilyDuty', {
    input: { userFamilyDutyId: series.userFamilyDuty.id, userFamilyDutyInput: end },
  });
  expect(news()).toEqual([['accepted', 'needs_action'], []]);
});

test('Moving one of two weekdays holds nobody up when the series goes on until the year 9999', () => {
  const { ask } = household('2027-01-01T12:00:00Z');
  const rule = (days: string) => `FREQ=WEEKLY;INTERVAL=2;BYDAY=${days};UNTIL=99991231T000000Z`;
  const choir = { name: 'Choir', originalOccurringOn: '2027-01-04T15:00:00Z', rrule: rule('MO,WE') };
  const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: choir } })
    .createUserFamilyDuty.userFamilyDuty;
  const start = performance.now();
  const userFamilyDutyInput = { originalOccurringOn: '2027-01-02T15:00:00Z', rrule: rule('SA,WE') };
  ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput } });
  expect(performance.now() - start).toBeLessThan(2000);
});

test('An event list that is asked for without days tells each event once', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const [folder] = store.table('folders').all();
  const input = { discussionId: folder?.id, input: { type: 'EventList', name: 'School' } };
  const listId = ask('ann', 'CreateList', { input }).createList.list.id;
  const first = { originalOccurringOn: '2027-02-01T15:00:00Z', rrule: 'FREQ=DAILY', listId };
  ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: first } });
  const rowsOf = (query?: string) => ask('ann', 'List', { listId, query }).list.items.nodes;
  expect(rowsOf()).toHaveLength(1);
  expect(rowsOf('start_date:2027-05-12 end_date:2027-05-18')).toHaveLength(7);
});

test('Whoever is taken out of a folder reads no more addresses of those who are invited there', () => {
  const { ask } = household('2027-05-12T14:00:00Z');
  const input = { name: 'Home', userIds: ['bob'] };
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const dailyPlanItemInput = { createdFromDiscussionId: discussionId, externalAttendees: ['ivy@home.test'] };
  const { id: dailyPlanItemId } = ask('bob', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } })
    .createDailyPlanItem.dailyPlanItem;
  const known = () => ask('bob', 'CurrentUserExternalAttendeeEmails').currentUser.externalAttendeeEmails;
  expect(known()).toEqual(['ivy@home.test']);
  ask('ann', 'DestroyUserDiscussion', { input: { discussionId, userIds: ['bob'] } });
  const added = { externalAttendees: ['ivy@home.test', 'jon@home.test'] };
  ask('ann', 'EditDailyPlanItem', { input: { dailyPlanItemId, dailyPlanItemInput: added } });
  expect(known()).toEqual([]);
});

test('The tile of an event list names what lies ahead, and the list also what was this morning', () => {
  const { ask } = household('2027-05-12T14:00:00Z');
  const discussionId = ask('ann', 'CreateDiscussion', { input: { name: '🏡 Home', userIds: [] } })
    .createDiscussion.discussion.id;
  const list = { discussionId, input: { type: 'EventList', name: 'Plans' } };
  const { id: listId } = ask('ann', 'CreateList', { input: list }).createList.list;
  const add = (name: string, times: object) =>
    ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { name, listId, ...times } } });
  add('Over', { occurringOn: '2027-05-12T12:00:00Z', endingOn: '2027-05-12T13:00:00Z' });
  add('Now', { occurringOn: '2027-05-12T13:30:00Z', endingOn: '2027-05-12T14:30:00Z' });
  add('All day', { startDate: '2027-05-12', endDate: '2027-05-13' });
  const names = (query: string) =>
    ask('ann', 'List', { listId, query }).list.items.nodes.map(({ name }: { name: string }) => name);
  expect(names('start_date:2027-05-12')).toEqual(['All day', 'Now']);
  expect(names('start_date:>=2027-05-12')).toEqual(['All day', 'Over', 'Now']);
});
