import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../../household.ts';

// The clocks in New York go forward on 8 March 2026.
let home: Household;
let listId: string;

interface Row {
  id: string;
  key: string;
  type: string;
  name: string;
  occurringOn: string;
  startDate: string;
}

const ask: Household['ask'] = (...request) => home.ask(...request);

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const input = { name: '🏡 Home', userIds: ['bob'] };
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const list = { discussionId, input: { type: 'TaskList', name: 'Chores' } };
  listId = ask('ann', 'CreateList', { input: list }).createList.list.id;
});

const repeat = (fields: object): string =>
  ask('ann', 'CreateTaskSchedule', {
    input: { taskScheduleInput: { listId, name: 'Dishes', rrule: 'FREQ=DAILY', ...fields } },
  }).createTaskSchedule.taskSchedule.id;

const rows = (query = 'status:pending'): Row[] =>
  ask('bob', 'List', { listId, first: 25, query }).list.items.nodes;

const due = (startDate: string, endDate: string, endTime?: string): Row[] =>
  ask('bob', 'AllTodos', { query: 'user_id: sort:due_date status:pending', startDate, endDate, endTime })
    .todos.nodes;

const tick = (id: string, status: string, row: Partial<Row>) =>
  ask('bob', 'EditTaskPartial', {
    input: {
      id,
      taskType: 'TaskSchedule',
      taskPartialInput: { status, instanceOccurringOn: row.occurringOn, instanceStartDate: row.startDate },
    },
  }).editTaskPartial;

test('One occurrence is finished and opened again; the others stay open', () => {
  const id = repeat({ originalOccurringOn: '2026-03-01T14:00:00Z' });
  const [today] = rows() as [Row];
  expect(today).toMatchObject({ id, type: 'in-memory-task', occurringOn: '2026-03-05T14:00:00.000Z' });
  const { task, taskSchedule } = tick(id, 'complete', today);
  expect(task).toMatchObject({ name: 'Dishes', status: 'complete' });
  expect(taskSchedule.exdates).toEqual([today.occurringOn]);
  expect(rows()).toMatchObject([{ id, occurringOn: '2026-03-06T14:00:00.000Z' }]);
  expect(rows('status:complete')).toMatchObject([{ id: task.id, type: 'task' }]);
  tick(id, 'pending', today);
  expect(rows('status:pending,complete')).toEqual([today]);
  expect(() => tick(id, 'complete', {})).toThrow('which occurrence');
  // A day that somebody has called off meanwhile doesn't come back.
  tick(id, 'complete', today);
  ask('ann', 'ExcludeTask', { input: { taskScheduleId: id, dateTime: today.occurringOn } });
  expect(() => tick(id, 'pending', today)).toThrow('called off');
  expect(rows('status:pending,complete')).toMatchObject([{ occurringOn: '2026-03-06T14:00:00.000Z' }]);
});

test('Across a change of the clocks a to-do keeps its time, and single days can be left out', () => {
  const id = repeat({ originalOccurringOn: '2026-03-01T14:00:00Z' });
  // 9:00 in New York: what is named by 14:00 UTC happens at 13:00 UTC from the 8th on.
  expect(due('2026-03-08', '2026-03-09').map((row) => row.occurringOn)).toEqual([
    '2026-03-08T14:00:00.000Z',
    '2026-03-09T14:00:00.000Z',
  ]);
  home.setNow('2026-03-10T13:30:00Z');
  expect(due('1970-01-01', '2026-03-10', '2026-03-10T13:30:00Z')).toHaveLength(1);
  expect(due('1970-01-01', '2026-03-10', '2026-03-10T12:59:00Z')).toHaveLength(0);
  const exclude = (dateTime: string) =>
    ask('ann', 'ExcludeTask', { input: { taskScheduleId: id, dateTime } });
  exclude('2026-03-11T14:00:00Z');
  exclude('2026-03-12T13:00:00.000Z');
  expect(due('2026-03-11', '2026-03-13').map((row) => row.occurringOn)).toEqual(['2026-03-13T14:00:00.000Z']);
  // Another time of day leaves the same days out.
  const taskScheduleInput = { originalOccurringOn: '2026-03-01T20:00:00Z' };
  ask('ann', 'EditTaskSchedule', { input: { taskScheduleId: id, taskScheduleInput } });
  expect(due('2026-03-11', '2026-03-13').map((row) => row.occurringOn)).toEqual(['2026-03-13T20:00:00.000Z']);
});

test('A to-do for the whole day is named by its day, also when an app sends its first moment', () => {
  const id = repeat({
    rrule: 'RRULE:FREQ=WEEKLY;BYDAY=SU,MO',
    originalOccurringOn: '2026-03-01T05:00:00Z',
    originalStartDate: '2026-03-01',
    originalEndDate: '2026-03-02',
  });
  expect(due('2026-03-06', '2026-03-15').map((row) => row.startDate)).toEqual([
    '2026-03-08',
    '2026-03-09',
    '2026-03-15',
  ]);
  ask('ann', 'ExcludeTask', { input: { taskScheduleId: id, date: '2026-03-09T05:00:00.000Z' } });
  tick(id, 'complete', { startDate: '2026-03-15' });
  expect(due('2026-03-06', '2026-03-16').map((row) => row.startDate)).toEqual(['2026-03-08', '2026-03-16']);
});

test('An occurrence that is changed on its own leaves its series', () => {
  const id = repeat({ originalOccurringOn: '2026-03-01T14:00:00Z' });
  const taskInput = { listId, name: 'Dishes, Bob!', taskScheduleId: id, occurringOn: '2026-03-10T14:00:00Z' };
  ask('ann', 'CreateTask', { input: { taskInput } });
  const on10th = due('2026-03-10', '2026-03-10');
  expect(on10th).toMatchObject([{ name: 'Dishes, Bob!', type: 'task' }]);
  // Still 9:00 when the series is gone: a plain moment now.
  ask('ann', 'DestroyTaskSchedule', { input: { taskScheduleId: id } });
  expect(due('2026-03-10', '2026-03-10')).toMatchObject([{ occurringOn: '2026-03-10T13:00:00.000Z' }]);
});

test('Days are those of the person who looks, both included', () => {
  const add = (name: string, fields: object) =>
    ask('ann', 'CreateTask', { input: { taskInput: { listId, name, ...fields } } });
  add('late', { occurringOn: '2026-03-06T04:30:00Z' });
  add('next day', { occurringOn: '2026-03-06T05:00:00Z' });
  add('whole day', { startDate: '2026-03-05', endDate: '2026-03-06' });
  add('someday', {});
  const names = (found: Row[]) => found.map(({ name }) => name);
  expect(names(due('2026-03-05', '2026-03-05'))).toEqual(['whole day', 'late']);
  // A day is late once it is over.
  expect(names(due('1970-01-01', '2026-03-06', '2026-03-06T04:59:00Z'))).toEqual(['late']);
  expect(names(due('1970-01-01', '2026-03-06', '2026-03-06T05:00:00Z'))).toEqual(['whole day', 'late']);
  const counts = ask('bob', 'TodoCounts', {
    dueDateQueryString: 'user_id:ann status:pending todo_counts:true',
  });
  expect(counts.today.totalCount).toBe(0);
  expect(names(rows('status:pending sort:due_date'))).toEqual(['whole day', 'late', 'next day', 'someday']);
});

test('A to-do of Friday evening is one of Saturday for whoever lives further east', () => {
  home.store.table('people').update('bob', { timeZone: 'Europe/Berlin' });
  const id = repeat({ originalOccurringOn: '2026-03-07T01:00:00Z', rrule: 'FREQ=WEEKLY;BYDAY=FR' });
  const days = () => due('2026-03-05', '2026-03-20').map((row) => row.occurringOn);
  expect(days()).toEqual(['2026-03-07T01:00:00.000Z', '2026-03-14T00:00:00.000Z']);
  const input = { taskScheduleId: id, taskScheduleInput: { name: 'Bins' } };
  expect(ask('bob', 'EditTaskSchedule', { input }).editTaskSchedule.taskSchedule.rrule).toMatch('BYDAY=SA');
  expect(ask('ann', 'EditTaskSchedule', { input }).editTaskSchedule.taskSchedule.rrule).toMatch('BYDAY=FR');
});

test.each(['', 'FREQ=SOMETIMES', 'weekly'])('The rule "%s" is refused', (rrule) => {
  expect(() => repeat({ rrule })).toThrow('no rule');
});

test('A series still happens on its last day, also when its end names an early moment of it', () => {
  repeat({ originalOccurringOn: '2026-03-05T23:00:00Z', rrule: 'FREQ=DAILY;UNTIL=20260307T050000Z' });
  expect(due('2026-03-05', '2026-03-10').map((row) => row.occurringOn)).toEqual([
    '2026-03-05T23:00:00.000Z',
    '2026-03-06T23:00:00.000Z',
    '2026-03-07T23:00:00.000Z',
  ]);
});

test.each([
  'FREQ=SECONDLY',
  'FREQ=DAILY;INTERVAL=-1',
  'FREQ=DAILY;INTERVAL=often',
  'FREQ=DAILY;BYMONTH=2;BYMONTHDAY=30',
])('%s, in which the search for the next day would never end, is refused', (rrule) => {
  expect(() => repeat({ rrule })).toThrow('no rule');
});

test('What is done stays so when the whole series moves to another weekday, and opens on that one', () => {
  // Thursdays, of which 5 March is one.
  const id = repeat({ originalOccurringOn: '2026-02-26T14:00:00Z', rrule: 'FREQ=WEEKLY;BYDAY=TH' });
  for (const day of ['02-26', '03-05']) tick(id, 'complete', { occurringOn: `2026-${day}T14:00:00Z` });
  const taskScheduleInput = { originalOccurringOn: '2026-02-27T14:00:00Z', rrule: 'FREQ=WEEKLY;BYDAY=FR' };
  ask('ann', 'EditTaskSchedule', { input: { taskScheduleId: id, taskScheduleInput } });
  expect(rows()).toMatchObject([{ occurringOn: '2026-03-13T14:00:00.000Z' }]);
  tick(id, 'pending', { occurringOn: '2026-03-06T14:00:00Z' });
  expect(rows()).toMatchObject([{ occurringOn: '2026-03-06T14:00:00.000Z' }]);
  expect(rows('status:complete')).toHaveLength(1);
});
