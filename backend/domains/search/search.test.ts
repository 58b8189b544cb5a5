import { expect, test } from 'vitest';
import { household } from '../../household.ts';

test.each([
  ['Grandma’s café', "grandma's", '<em>Grandma’s</em> café'],
  ['Grandma’s café', 'grandmas cafe', '<em>Grandma’s</em> <em>café</em>'],
  ['Grandma’s café', "ma's CAFÉ", '<em>Grandma’s</em> <em>café</em>'],
  ['Our Re\u0301sume\u0301 – new', 'résumé', 'Our <em>Re\u0301sume\u0301</em> – new'],
  ['Old résumé', 're\u0301sume\u0301', 'Old <em>résumé</em>'],
  ['Flight to Łódź or Tromsø', 'lodz tromso', 'Flight to <em>Łódź</em> or <em>Tromsø</em>'],
  ['14 Hauptstraße, on the left', 'strasse left', '14 <em>Hauptstraße,</em> on the <em>left</em>'],
  ['The dogs’ Wi-Fi - a joke', 'wifi joke', 'The dogs’ <em>Wi-Fi</em> - a <em>joke</em>'],
  ['New wifi password', 'wi-fi', 'New <em>wifi</em> password'],
  ['Buy ice cream', 'icecream', 'Buy <em>ice cream</em>'],
])('in "%s", "%s" is found and marked', (name, term, shown) => {
  const { ask } = household('2027-05-12T14:00:00Z');
  ask('ann', 'CreateDiscussion', { input: { name, userIds: [] } });
  const { search } = ask('ann', 'Search', { term });
  expect(JSON.parse(search[0]?.highlights ?? '{}').name).toBe(shown);
});

test('of many appointments the next ones come first, and then the last ones', () => {
  const { ask } = household('2027-05-12T14:00:00Z');
  for (const day of ['2026-03-01', '2027-09-01', '2027-05-01', '2027-05-20'])
    ask('ann', 'CreateDailyPlanItem', {
      input: { dailyPlanItemInput: { name: 'Dentist', userIds: ['ann'], occurringOn: `${day}T10:00:00Z` } },
    });
  const { search } = ask('ann', 'Search', { term: 'dentist' });
  expect(search.map((event: { occurringOn: string }) => event.occurringOn.slice(0, 10))).toEqual([
    '2027-05-20',
    '2027-09-01',
    '2027-05-01',
    '2026-03-01',
  ]);
});

test('a note is found behind years of chores and past events; a chore counts with its last day', () => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  const folder = ask('ann', 'CreateDiscussion', { input: { name: 'Home', userIds: [] } });
  const discussionId = folder.createDiscussion.discussion.id;
  const input = { discussionId, input: { type: 'TaskList', name: 'Chores' } };
  const taskInput = { listId: ask('ann', 'CreateList', { input }).createList.list.id, name: 'Laundry' };
  const { id } = ask('ann', 'CreateTask', { input: { taskInput } }).createTask.task;
  const chore = store.table('items').get(id)!;
  for (let day = 100; day < 250; day += 1) {
    const moment = new Date(Date.UTC(2026, 0, day, 12)).toISOString();
    store.table('items').put({ ...chore, id: `${day}`, status: 'complete', completedAt: moment });
    const dailyPlanItemInput = { name: `Laundry day ${day}`, userIds: ['ann'], occurringOn: moment };
    ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
  }
  const noteInput = {
    input: { discussionId, name: 'Good to know', body: '<p>Whites in the laundry: 60°</p>' },
  };
  ask('ann', 'CreateNote', { input: noteInput });
  const { search } = ask('ann', 'Search', { term: 'laundry' });
  const ofType = (type: string) =>
    search.filter((result: object) => '__typename' in result && result.__typename === type);
  expect(ofType('Tasks').map((task: { id: string }) => task.id)).toEqual([id, '249']);
  expect(ofType('Note')).toHaveLength(1);
  expect(search).toHaveLength(100);
});
