import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../household.ts';
import type { Records } from '../records.ts';

const FRIDAY = '2026-03-06T15:00:00.000Z';
const once = { occurringOn: FRIDAY };
const weekly = { originalOccurringOn: FRIDAY, rrule: 'FREQ=WEEKLY' };
const idempotencyKey = 'once';

const forms = {
  CreateDailyPlanItem: 'dailyPlanItemInput',
  CreateUserFamilyDuty: 'userFamilyDutyInput',
  CreateTask: 'taskInput',
  CreateTaskSchedule: 'taskScheduleInput',
} as const;

let home: Household;
let listIds: Record<'Chores' | 'Garden' | 'Recipes', string>;
let folderId: string;

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const input = { name: '🏡 Home', userIds: ['bob'] };
  folderId = home.ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion.id;
  const listOf = (type: string) => {
    const list = { discussionId: folderId, input: { type, name: type } };
    return home.ask('ann', 'CreateList', { input: list }).createList.list.id;
  };
  listIds = { Chores: listOf('TaskList'), Garden: listOf('TaskList'), Recipes: listOf('RecipeCollection') };
});

const send = (form: keyof typeof forms, fields: object, list: keyof typeof listIds = 'Chores') => {
  const place = form.includes('Task') ? { listId: listIds[list] } : {};
  const input = { ...place, ...fields, idempotencyKey };
  return home.ask('ann', form, { input: { [forms[form]]: input } });
};
const stored = () => {
  const all = (table: keyof Records) => home.store.table(table).all();
  return [...all('events'), ...all('eventSeries'), ...all('items'), ...all('schedules')];
};

const described = (name: string, description: string) => ({ name, description });
const form = (operation: keyof typeof forms, dates: object) => (name: string, description: string) => ({
  [forms[operation]]: { listId: listIds.Chores, name, description, ...dates, idempotencyKey },
});

test.each<[string, keyof Records, (name: string, text: string) => object, (text: string) => object]>([
  ['CreateTask', 'items', form('CreateTask', once), (description) => ({ description })],
  ['CreateTaskSchedule', 'schedules', form('CreateTaskSchedule', weekly), (description) => ({ description })],
  ['CreateDailyPlanItem', 'events', form('CreateDailyPlanItem', once), (description) => ({ description })],
  [
    'CreateUserFamilyDuty',
    'eventSeries',
    form('CreateUserFamilyDuty', weekly),
    (description) => ({ description }),
  ],
  [
    'CreateDiscussion',
    'folders',
    (...texts) => ({ ...described(...texts), idempotencyKey }),
    (description) => ({ description }),
  ],
  [
    'CreateNote',
    'notes',
    (name, body) => ({ input: { discussionId: folderId, name, body, idempotencyKey } }),
    (body) => ({ body }),
  ],
  [
    'UpsertListItem',
    'items',
    (name, notes) => ({
      listId: listIds.Recipes,
      input: { name, metadata: JSON.stringify({ notes, servings: '4' }) },
      idempotencyKey,
    }),
    (notes) => ({ recipe: { notes } }),
  ],
  [
    'CreateWidget',
    'widgets',
    (name, metadata) => ({ discussionId: folderId, input: { name, metadata } }),
    (metadata) => ({ metadata }),
  ],
  ['CreateSection', 'sections', (name) => ({ listId: listIds.Chores, name, idempotencyKey }), () => ({})],
])(
  '%s again: only what was corrected counts, and what was deleted stays so',
  (operation, table, input, text) => {
    const records = home.store.table(table) as unknown as {
      all: () => { id: string }[];
      update: (id: string, change: object) => void;
      delete: (id: string) => void;
    };
    const before = records.all();
    // Some carry the key among their fields, others beside them.
    const ask = (name: string, other: string) =>
      home.ask('ann', operation, { input: input(name, other) }, { retryKey: idempotencyKey });
    const made = () => records.all().slice(before.length);
    ask('Milk', 'One');
    const [{ id }] = made() as [{ id: string }];
    records.update(id, { name: 'Oat milk' });
    expect(JSON.stringify(ask('Milk', 'One'))).toContain('Oat milk');
    expect(made()).toMatchObject([{ id, name: 'Oat milk', ...text('One') }]);
    ask('Milk', 'Two');
    expect(made()).toMatchObject([{ id, name: 'Oat milk', ...text('Two') }]);
    records.delete(id);
    expect(JSON.stringify(ask('Milk', 'Three'))).not.toContain(id);
    expect(made()).toEqual([]);
  },
);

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
    send(first, { name: 'Dentits', location: 'Town', ...before });
    send(second, { name: 'Dentist', location: 'Town', ...after });
    expect(stored()).toEqual([expect.objectContaining({ name: 'Dentist', location: 'Town', ...after })]);
    send(first, { name: 'Dentist', location: 'Town', ...before });
    expect(stored()).toMatchObject([before]);
  },
);

test.each([
  ['CreateTask', 'CreateTaskSchedule', 'createdFromTaskId'],
  ['CreateDailyPlanItem', 'CreateUserFamilyDuty', 'createdFromDailyPlanItemId'],
] as const)(
  'What somebody has made repeat meanwhile goes on repeating when %s comes again',
  (single, repeating, from) => {
    const place = { listId: listIds.Chores };
    send(single, { ...place, name: 'Dentits', ...once });
    const origin = { ...place, [from]: stored()[0]?.id, name: 'Dentits', ...weekly };
    home.ask('bob', repeating, { input: { [forms[repeating]]: origin } });
    send(single, { ...place, name: 'Dentist', ...once });
    expect(stored()).toMatchObject([{ name: 'Dentist', ...weekly }]);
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

test.each([
  ['CreateTask', once, { taskType: 'Task' }],
  ['CreateTaskSchedule', weekly, { taskType: 'TaskSchedule', instanceOccurringOn: FRIDAY }],
] as const)(
  'After %s, a tick that comes again leaves open what somebody has opened since',
  (operation, dates, { taskType, ...instance }) => {
    send(operation, { name: 'Rake', ...dates });
    const id = stored()[0]?.id;
    const set = (person: string, status: string, key?: string) => {
      const taskPartialInput = { status, ...instance };
      home.ask(person, 'EditTaskPartial', { input: { id, taskType, taskPartialInput } }, { retryKey: key });
      return home.store.table('items').where('status', 'complete').length;
    };
    expect([set('ann', 'complete', 'first'), set('bob', 'pending')]).toEqual([1, 0]);
    expect([set('ann', 'complete', 'first'), set('ann', 'complete', 'second')]).toEqual([0, 1]);
  },
);

test('An occurrence that is changed on its own, and sent again, stays one of its series', () => {
  const input = { listId: listIds.Chores, name: 'Dishes', ...weekly };
  const { id: taskScheduleId } = home.ask('ann', 'CreateTaskSchedule', {
    input: { taskScheduleInput: input },
  }).createTaskSchedule.taskSchedule;
  for (const name of ['Dishes, Bob', 'Dishes, Ann']) send('CreateTask', { name, taskScheduleId, ...once });
  expect(stored()).toMatchObject([{ name: 'Dishes, Ann', scheduleId: taskScheduleId }, { name: 'Dishes' }]);
});

test('Of the people of a to-do that is sent again, who was taken out since goes, and whom others have added stays', () => {
  const create = (userIds: string[]) => send('CreateTask', { name: 'Rake', userIds }).createTask.task.id;
  const taskId = create(['ann']);
  home.ask('bob', 'EditTask', { input: { taskId, taskInput: { userIds: ['ann', 'bob'] } } });
  create([]);
  expect(stored()).toMatchObject([{ assigneeIds: ['bob'] }]);
});

test('A folder that is sent again has the name and the people chosen since', () => {
  const create = (name: string, userIds: string[]) =>
    home.ask('ann', 'CreateDiscussion', { input: { name, userIds, idempotencyKey } }).createDiscussion
      .discussion;
  const { id } = create('🎁 Bob', ['ann', 'bob']);
  expect(create('🎁 Surprise', ['ann'])).toMatchObject({ id, name: '🎁 Surprise' });
  const names = (person: string) =>
    home
      .ask(person, 'DiscussionList', { first: 25, state: ['active'] })
      .topics.nodes.map(({ name }: { name: string }) => name);
  expect([names('ann'), names('bob')]).toEqual([['🎁 Surprise', '🏡 Home'], ['🏡 Home']]);
});

test('Whoever has left a folder meanwhile stays away when it is sent again', () => {
  const create = (userIds: string[]) =>
    home.ask('ann', 'CreateDiscussion', { input: { name: '🎁 Mia', userIds, idempotencyKey } })
      .createDiscussion.discussion.id;
  const discussionId = create(['bob']);
  home.ask('bob', 'DestroyUserDiscussion', { input: { discussionId, userIds: ['bob'] } });
  create(['bob', 'ann']);
  expect(home.store.table('memberships').where('folderId', discussionId)).toMatchObject([
    { personId: 'ann' },
  ]);
});

test('A child whose profile is sent again is there once, in the folders chosen since', () => {
  const create = (firstName: string, discussionIds: string[]) =>
    home.ask('ann', 'CreateProfileUser', {
      input: { profileUserInput: { firstName }, discussionIds, idempotencyKey },
    }).createProfileUser.profileUser.id;
  const id = create('Mai', [folderId]);
  expect(create('Mia', [])).toBe(id);
  expect(home.store.table('people').get(id)).toMatchObject({ firstName: 'Mia' });
  expect(home.store.table('memberships').where('personId', id)).toEqual([]);
});

test('The assistant fills a tool once, however often it is asked with one key', () => {
  const ask = (prompt: string, retryKey: string) =>
    home.ask('ann', 'AIGenerate', { prompt, promptType: 'TaskList', itemId: listIds.Chores }, { retryKey });
  for (const key of ['1', '1', '2']) ask('Spring cleaning', key);
  expect(home.store.table('aiRequests').all()).toHaveLength(2);
});

test.each<[string, keyof Records, (id: string, texts: [string, string]) => object]>([
  ['EditDiscussion', 'folders', (discussionId, [name, description]) => ({ discussionId, name, description })],
  [
    'EditList',
    'lists',
    (listId, [name, budget]) => ({ listId, input: { name, metadata: `{"of":"${budget}"}` } }),
  ],
  ['EditUser', 'people', (_, [firstName, lastName]) => ({ user: { firstName, lastName } })],
  [
    'EditProfileUser',
    'people',
    (profileUserId, [firstName, lastName]) => ({ profileUserId, profileUserInput: { firstName, lastName } }),
  ],
])('%s again: only what was corrected counts', (operation, table, input) => {
  const profile = { profileUserInput: { firstName: 'Mia' }, discussionIds: [folderId] };
  const child = home.ask('ann', 'CreateProfileUser', { input: profile }).createProfileUser.profileUser.id;
  const ids = { EditDiscussion: folderId, EditList: listIds.Chores, EditUser: 'ann' } as Record<
    string,
    string
  >;
  const id = ids[operation] ?? child;
  const edit = (texts: [string, string], retryKey?: string) =>
    home.ask('ann', operation, { input: input(id, texts) }, { retryKey });
  const has = (text: string) => JSON.stringify(home.store.table(table).get(id)).includes(`"${text}"`);
  edit(['Mine', 'One'], 'first');
  edit(['Theirs', 'Two']);
  edit(['Mine', 'One'], 'first');
  expect([has('Theirs'), has('Two')]).toEqual([true, true]);
  edit(['Mine', 'Three'], 'first');
  expect([has('Theirs'), has('Three')]).toEqual([true, true]);
});

test('Whom a folder reminds again without an answer can be taken out', () => {
  const remind = (reminderUserIds: string[]) => {
    const input = {
      discussionId: folderId,
      reminderInput: { reminderRrule: 'FREQ=WEEKLY', reminderUserIds },
    };
    home.ask(
      'ann',
      'EditDiscussion',
      { input },
      { retryKey: 'once', knownBefore: { reminderUserIds: ['ann'] } },
    );
  };
  remind(['ann', 'bob']);
  remind(['ann']);
  expect(home.store.table('folders').get(folderId)?.reminder?.userIds).toEqual(['ann']);
});
