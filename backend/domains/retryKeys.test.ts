import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../household.ts';
import type { Records } from '../records.ts';

const FRIDAY = '2026-03-06T15:00:00.000Z';
const once = { occurringOn: FRIDAY };
const weekly = { originalOccurringOn: FRIDAY, rrule: 'FREQ=WEEKLY' };

const forms = {
  CreateDailyPlanItem: 'dailyPlanItemInput',
  CreateUserFamilyDuty: 'userFamilyDutyInput',
  CreateTask: 'taskInput',
  CreateTaskSchedule: 'taskScheduleInput',
} as const;

let home: Household;
let listIds: Record<'Chores' | 'Garden', string>;
let folderId: string;

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const input = { name: '🏡 Home', userIds: ['bob'] };
  folderId = home.ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion.id;
  const [Chores, Garden] = ['Chores', 'Garden'].map((name) => {
    const list = { discussionId: folderId, input: { type: 'TaskList', name } };
    return home.ask('ann', 'CreateList', { input: list }).createList.list.id;
  }) as [string, string];
  listIds = { Chores, Garden };
});

const send = (form: keyof typeof forms, fields: object, list: keyof typeof listIds = 'Chores') => {
  const place = form.includes('Task') ? { listId: listIds[list] } : {};
  const input = { ...place, ...fields, idempotencyKey: 'once' };
  return home.ask('ann', form, { input: { [forms[form]]: input } });
};
const stored = () => {
  const all = (table: keyof Records) => home.store.table(table).all();
  return [...all('events'), ...all('eventSeries'), ...all('items'), ...all('schedules')];
};

test.each([
  ['CreateTask', once, 'CreateTask', { occurringOn: null }],
  ['CreateTaskSchedule', weekly, 'CreateTaskSchedule', { ...weekly, rrule: 'FREQ=DAILY' }],
  ['CreateDailyPlanItem', once, 'CreateDailyPlanItem', { occurringOn: null }],
  ['CreateUserFamilyDuty', weekly, 'CreateUserFamilyDuty', { ...weekly, rrule: 'FREQ=DAILY' }],
  ['CreateTask', once, 'CreateTaskSchedule', weekly],
  ['CreateTaskSchedule', weekly, 'CreateTask', once],
  ['CreateDailyPlanItem', once, 'CreateUserFamilyDuty', weekly],
  ['CreateUserFamilyDuty', weekly, 'CreateDailyPlanItem', once],
] as const)(
  'After %s %j came %s %j: one thing is stored, as it was sent last',
  (first, before, second, after) => {
    send(first, { name: 'Dentits', ...before });
    send(second, { name: 'Dentist', ...after });
    expect(stored()).toEqual([expect.objectContaining({ name: 'Dentist', ...after })]);
  },
);

test('A to-do that is sent again moves to the list chosen since, and stays ticked', () => {
  const [name, status] = ['Rake', 'pending'];
  const { id } = send('CreateTask', { name, status }).createTask.task;
  const tick = { id, taskType: 'Task', taskPartialInput: { status: 'complete' } };
  home.ask('bob', 'EditTaskPartial', { input: tick });
  send('CreateTask', { name, status }, 'Garden');
  expect(stored()).toMatchObject([{ id, listId: listIds.Garden, status: 'complete' }]);
});

test('An occurrence that is changed on its own, and sent again, stays one of its series', () => {
  const input = { listId: listIds.Chores, name: 'Dishes', ...weekly };
  const { id: taskScheduleId } = home.ask('ann', 'CreateTaskSchedule', {
    input: { taskScheduleInput: input },
  }).createTaskSchedule.taskSchedule;
  for (const name of ['Dishes, Bob', 'Dishes, Ann']) send('CreateTask', { name, taskScheduleId, ...once });
  expect(stored()).toMatchObject([{ name: 'Dishes, Ann', scheduleId: taskScheduleId }, { name: 'Dishes' }]);
});

test('A folder that is sent again has the name and the people chosen since', () => {
  const create = (name: string, userIds: string[]) =>
    home.ask('ann', 'CreateDiscussion', { input: { name, userIds, idempotencyKey: 'once' } }).createDiscussion
      .discussion;
  const { id } = create('🎁 Bob', ['ann', 'bob']);
  expect(create('🎁 Surprise', ['ann'])).toMatchObject({ id, name: '🎁 Surprise' });
  const names = (person: string) =>
    home.ask(person, 'DiscussionList', { first: 25 }).topics.nodes.map(({ name }: { name: string }) => name);
  expect([names('ann'), names('bob')]).toEqual([['🎁 Surprise', '🏡 Home'], ['🏡 Home']]);
});

test('A child whose profile is sent again is there once, in the folders chosen since', () => {
  const create = (firstName: string, discussionIds: string[]) =>
    home.ask('ann', 'CreateProfileUser', {
      input: { profileUserInput: { firstName }, discussionIds, idempotencyKey: 'once' },
    }).createProfileUser.profileUser.id;
  const id = create('Mai', [folderId]);
  expect(create('Mia', [])).toBe(id);
  expect(home.store.table('people').get(id)).toMatchObject({ firstName: 'Mia' });
  expect(home.store.table('memberships').where('personId', id)).toEqual([]);
});
