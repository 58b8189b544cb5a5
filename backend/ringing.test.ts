import { expect, test } from 'vitest';
import { household } from './household.ts';
import { newPerson } from './people.ts';

const TIMES = { occurringOn: '2027-05-13T20:00:00Z' };

test.each<[string, string[], string[], string?]>([
  ['nobody', [], ['ann']],
  ['a child', ['tim'], ['ann']],
  ['a child and a parent', ['tim', 'bob'], ['bob']],
  ['both parents', ['ann', 'bob'], ['ann', 'bob']],
  ['somebody who leaves', ['bob'], ['ann'], 'bob'],
])('What ann enters for %s rings for the right ones', (_, userIds, expected, leaving) => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  store.table('people').put(newPerson(new Date(0), { id: 'tim', familyId: 'family' }));
  const people = ['ann', 'bob', 'tim'];
  const { id } = ask('ann', 'CreateDiscussion', { input: { name: 'Home', userIds: people } }).createDiscussion
    .discussion;
  const lists = { discussionId: id, input: { name: 'Chores', type: 'TaskList' } };
  const { list } = ask('ann', 'CreateList', { input: lists }).createList;
  const common = { name: 'Soccer', userIds, minutesBefore: [10] };
  const series = { rrule: 'FREQ=WEEKLY', originalOccurringOn: TIMES.occurringOn };
  const event = { ...common, createdFromDiscussionId: id };
  ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { ...event, ...TIMES } } });
  ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: { ...event, ...series } } });
  ask('ann', 'CreateTask', { input: { taskInput: { ...common, ...TIMES, listId: list.id } } });
  ask('ann', 'CreateTaskSchedule', {
    input: { taskScheduleInput: { ...common, ...series, listId: list.id } },
  });

  if (leaving) ask(leaving, 'DestroyUserDiscussion', { input: { discussionId: id, userIds: [leaving] } });

  const days = { date: '2027-05-12', endDate: '2027-06-18' };
  const found = (person: string) => {
    const whose = { userIds: [person], ownerId: person, status: 'pending' };
    const answer = ask(person, 'Reminders', { ...whose, ...days });
    return [answer.dailyPlanItems, answer.userFamilyDuties, answer.tasks, answer.taskSchedules].map(
      (rows) => rows.length,
    );
  };
  for (const person of ['ann', 'bob'])
    expect(found(person)).toEqual(Array(4).fill(expected.includes(person) ? 1 : 0));
  // The calendar shows only what somebody takes part in.
  const calendar = { userIds: ['ann'], excludedUserIds: [], mealPlanQuery: '', ...days };
  const isShown = userIds.length === 0 || userIds.includes('ann');
  expect(ask('ann', 'CalendarItems', calendar).dailyPlanItems).toHaveLength(isShown ? 1 : 0);
});

test.each([
  ['40 days', 40 * 1440, '2027-06-25', true],
  ['five weeks and an hour', 35 * 1440 + 60, '2027-06-23', true],
  ['a year', 365 * 1440, '2028-05-15', true],
  ['40 days, but not yet', 40 * 1440, '2027-07-05', false],
  ['ten minutes, but not yet', 10, '2027-06-25', false],
])('A reminder %s before is there in the week in which it rings', (_, minutesBefore, day, rings) => {
  const { ask, store } = household('2027-05-12T14:00:00Z');
  store.table('people').update('bob', { timeZone: 'Europe/Berlin' });
  const event = { name: 'Vaccination', userIds: ['ann', 'bob'], minutesBefore: [0, minutesBefore] };
  const occurringOn = `${day}T00:30:00Z`;
  ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { ...event, occurringOn } } });
  // Bob follows it from abroad, day by day.
  const series = { ...event, rrule: 'FREQ=YEARLY', originalOccurringOn: occurringOn };
  ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: series } });
  const week = { userIds: ['bob'], ownerId: 'bob', date: '2027-05-12', endDate: '2027-05-18' };
  const found = ask('bob', 'Reminders', week).dailyPlanItems;
  const dates = found.map((one: { occurringOn: string }) => one.occurringOn.slice(0, 10));
  expect(dates).toEqual(rings ? [day, day] : []);
});
