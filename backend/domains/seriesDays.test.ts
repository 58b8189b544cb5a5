import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../household.ts';

const FRIDAY = '2026-03-06T22:00:00.000Z';
const SATURDAY = '2026-03-07T22:00:00.000Z';

let home: Household;
let listId: string;

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const folder = { name: '🏡 Home', userIds: ['bob'] };
  const { id: discussionId } = home.ask('ann', 'CreateDiscussion', { input: folder }).createDiscussion
    .discussion;
  const list = { discussionId, input: { type: 'TaskList', name: 'Chores' } };
  listId = home.ask('ann', 'CreateList', { input: list }).createList.list.id;
});

const series = { name: 'Practice', location: 'Hall', originalOccurringOn: FRIDAY, rrule: 'FREQ=DAILY' };

const kinds = {
  event: () => {
    const { userFamilyDuty } = home.ask('ann', 'CreateUserFamilyDuty', {
      input: { userFamilyDutyInput: { listId, ...series } },
    }).createUserFamilyDuty;
    const origin = { userFamilyDutyId: userFamilyDuty.id, exdateInstanceStart: FRIDAY };
    return {
      change: (person: string, fields: object) =>
        home.ask(person, 'CreateDailyPlanItem', { input: { dailyPlanItemInput: { ...origin, ...fields } } })
          .createDailyPlanItem.dailyPlanItem.id,
      move: (dailyPlanItemId: string) =>
        home.ask('ann', 'EditDailyPlanItem', {
          input: { dailyPlanItemId, dailyPlanItemInput: { occurringOn: SATURDAY } },
        }),
      callOff: (person: string) =>
        home.ask(person, 'ExcludeEvent', {
          input: { userFamilyDutyId: userFamilyDuty.id, dateTime: FRIDAY },
        }),
      own: () => home.store.table('events').all(),
    };
  },
  'to-do': () => {
    const { taskSchedule } = home.ask('ann', 'CreateTaskSchedule', {
      input: { taskScheduleInput: { listId, ...series } },
    }).createTaskSchedule;
    const origin = { taskScheduleId: taskSchedule.id, occurringOn: FRIDAY };
    return {
      change: (person: string, fields: object) =>
        home.ask(person, 'CreateTask', { input: { taskInput: { ...origin, ...fields } } }).createTask.task.id,
      move: (taskId: string) =>
        home.ask('ann', 'EditTask', { input: { taskId, taskInput: { occurringOn: SATURDAY } } }),
      callOff: (person: string) =>
        home.ask(person, 'ExcludeTask', { input: { taskScheduleId: taskSchedule.id, dateTime: FRIDAY } }),
      own: () => home.store.table('items').all(),
    };
  },
};

test.each(['event', 'to-do'] as const)(
  'One day of a repeating %s that two people change is there once, with what both have changed',
  (kind) => {
    const { change, move, callOff, own } = kinds[kind]();
    const id = change('ann', { name: 'Last practice' });
    move(id);
    expect(change('bob', { description: 'Bring cake' })).toBe(id);
    const both = { name: 'Last practice', description: 'Bring cake', location: 'Hall' };
    expect(own()).toMatchObject([{ id, ...both, occurringOn: SATURDAY }]);
    callOff('bob');
    expect(() => change('ann', { name: 'Practice!' })).toThrow('called off');
    expect(own()).toEqual([]);
  },
);

test('A to-do that was ticked on its day stays so when somebody adds a note, and keeps the note when it is opened', () => {
  const { change, own } = kinds['to-do']();
  const id = home.store.table('schedules').all()[0]?.id;
  const tick = (status: string) => {
    const taskPartialInput = { status, instanceOccurringOn: FRIDAY };
    home.ask('ann', 'EditTaskPartial', { input: { id, taskType: 'TaskSchedule', taskPartialInput } });
  };
  tick('complete');
  change('bob', { description: 'Bring cake' });
  expect(own()).toMatchObject([{ description: 'Bring cake', status: 'complete' }]);
  tick('pending');
  expect(own()).toMatchObject([{ description: 'Bring cake', status: 'pending' }]);
});
