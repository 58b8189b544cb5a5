import { expect, test } from 'vitest';
import { household } from './household.ts';

const FRIDAY = '2026-03-06T15:00:00.000Z';
const PEOPLE = ['ann', 'bob', 'cleo', 'dan'];
const { ask, store } = household('2026-03-05T15:00:00Z', 'America/New_York', [...PEOPLE, 'stranger']);

const input = { name: 'Home', userIds: PEOPLE };
const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
const make = (type: string, metadata: object = {}): string => {
  const list = { type, metadata: JSON.stringify(metadata) };
  return ask('ann', 'CreateList', { input: { discussionId, input: list } }).createList.list.id;
};
const [listId, mealPlanId] = [make('TaskList'), make('MealPlan', { reminder: 'FREQ=WEEKLY' })];

const weekly = { originalOccurringOn: FRIDAY, rrule: 'FREQ=WEEKLY' };
const inFolder = { createdFromDiscussionId: discussionId };
const create = {
  event: (fields: object): string =>
    ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { ...inFolder, ...fields } } })
      .createDailyPlanItem.dailyPlanItem.id,
  series: (): string =>
    ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: { ...inFolder, ...weekly } } })
      .createUserFamilyDuty.userFamilyDuty.id,
  task: (): string => ask('ann', 'CreateTask', { input: { taskInput: { listId } } }).createTask.task.id,
  schedule: (): string =>
    ask('ann', 'CreateTaskSchedule', { input: { taskScheduleInput: { listId, ...weekly } } })
      .createTaskSchedule.taskSchedule.id,
};
const [eventId, seriesId, taskId, scheduleId] = [
  create.event({ occurringOn: FRIDAY }),
  create.series(),
  create.task(),
  create.schedule(),
];
const otherSeriesId = create.series();
const day = { userFamilyDutyId: otherSeriesId, exdateInstanceStart: FRIDAY };
const event = () => store.table('events').get(eventId);

test.each<[what: string, operation: string, input: (ids: string[]) => object, read: () => unknown]>([
  [
    'an event',
    'EditDailyPlanItem',
    (userIds) => ({ dailyPlanItemId: eventId, dailyPlanItemInput: { userIds } }),
    () => event()?.userIds,
  ],
  [
    'the guests of an event',
    'EditDailyPlanItem',
    (externalAttendees) => ({ dailyPlanItemId: eventId, dailyPlanItemInput: { externalAttendees } }),
    () => event()?.externalAttendees.map(({ email }) => email),
  ],
  [
    'a repeating event',
    'EditUserFamilyDuty',
    (userIds) => ({ userFamilyDutyId: seriesId, userFamilyDutyInput: { userIds } }),
    () => store.table('eventSeries').get(seriesId)?.userIds,
  ],
  [
    'one day of a repeating event',
    'CreateDailyPlanItem',
    (userIds) => ({ dailyPlanItemInput: { ...day, userIds } }),
    () => store.table('events').where('seriesId', otherSeriesId)[0]?.userIds,
  ],
  [
    'a to-do',
    'EditTask',
    (userIds) => ({ taskId, taskInput: { userIds } }),
    () => store.table('items').get(taskId)?.assigneeIds,
  ],
  [
    'a repeating to-do',
    'EditTaskSchedule',
    (userIds) => ({ taskScheduleId: scheduleId, taskScheduleInput: { userIds } }),
    () => store.table('schedules').get(scheduleId)?.assigneeIds,
  ],
  [
    'the reminder of a meal plan',
    'EditList',
    (reminderUserIds) => ({ listId: mealPlanId, input: { reminderUserIds } }),
    () => store.table('lists').get(mealPlanId)?.reminderUserIds,
  ],
  [
    'the reminder of a folder',
    'EditDiscussion',
    (reminderUserIds) => ({ discussionId, reminderInput: { reminderRrule: 'FREQ=WEEKLY', reminderUserIds } }),
    () => store.table('folders').get(discussionId)?.reminder?.userIds,
  ],
])(
  'Two people who change %s at one moment both have their way with who is in it',
  (_, operation, to, read) => {
    const before = ['ann', 'bob'];
    const knownBefore = { userIds: before, externalAttendees: before, reminderUserIds: before };
    ask('ann', operation, { input: to(before) });
    ask('ann', operation, { input: to(['ann', 'bob', 'cleo']) }, { knownBefore });
    ask('bob', operation, { input: to(['ann', 'dan']) }, { knownBefore });
    expect(read()).toEqual(['ann', 'cleo', 'dan']);
  },
);

test('Who is added to all days of a series on one that has a guest of its own joins both', () => {
  const userFamilyDutyId = create.series();
  const own = create.event({ userFamilyDutyId, exdateInstanceStart: FRIDAY, userIds: ['ann'] });
  const userFamilyDutyInput = { createdFromDailyPlanItemId: own, userIds: ['ann', 'bob'] };
  const knownBefore = { userIds: ['ann'] };
  ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId, userFamilyDutyInput } }, { knownBefore });
  expect(store.table('eventSeries').get(userFamilyDutyId)?.userIds).toEqual(['bob']);
  expect(store.table('events').get(own)?.userIds).toEqual(['ann', 'bob']);
});
