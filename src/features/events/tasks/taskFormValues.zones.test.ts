import { format } from 'date-fns';
import { afterEach, describe, expect, it } from 'vitest';
import { taskScheduleToTasks, tasksToTask } from '@/core/dates/taskRecords';
import type { TaskScheduleFragment, TasksFragment } from '@/graphql/operations.generated';
import {
  defaultValues,
  taskFormToTaskInput,
  taskFormToTaskScheduleInput,
  toFormValues,
} from './taskFormValues';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

const instant = (local: string) => new Date(local).toISOString();

describe.each(['America/New_York', 'Asia/Tokyo'])('in %s', (zone) => {
  it('saves an unchanged to-do as it was', () => {
    process.env.TZ = zone;
    const whole = { id: 't', startDate: '2027-05-13', endDate: '2027-05-14', taskSchedule: null };
    const day = toFormValues(tasksToTask(whole as TasksFragment), {});
    expect(day.when.time).toBeUndefined();
    expect(taskFormToTaskInput(day)).toMatchObject({ startDate: '2027-05-13', endDate: '2027-05-14' });

    const timed = { id: 't', occurringOn: instant('2027-05-13T18:30'), taskSchedule: null };
    const moment = toFormValues(tasksToTask(timed as TasksFragment), {});
    expect(taskFormToTaskInput(moment)).toMatchObject({ occurringOn: timed.occurringOn, startDate: null });

    const never = toFormValues(defaultValues({}), {});
    expect(taskFormToTaskInput(never)).toMatchObject({ occurringOn: null, startDate: null, endDate: null });
  });

  it('keeps the time on the wall of what left its series after the clock had changed', () => {
    process.env.TZ = zone;
    const first = instant('2027-02-01T18:00');
    // The server names an occurrence with the first one's offset.
    const offset = new Date(first).getTimezoneOffset();
    const occurringOn = new Date(Date.parse('2027-04-05T18:00Z') + offset * 60_000).toISOString();
    const task = { id: 't', occurringOn, taskSchedule: { originalOccurringOn: first, rrule: 'FREQ=WEEKLY' } };
    const values = toFormValues(tasksToTask(task as TasksFragment), {});
    expect(format(values.when.time as Date, 'yyyy-MM-dd HH:mm')).toBe('2027-04-05 18:00');
    expect(taskFormToTaskInput(values).occurringOn).toBe(instant('2027-04-05T18:00'));
  });

  it('begins a series anew where it began', () => {
    process.env.TZ = zone;
    const series = {
      id: 's',
      originalStartDate: '2027-05-03',
      originalEndDate: '2027-05-04',
      rrule: 'FREQ=DAILY',
    };
    const [occurrence] = taskScheduleToTasks(series as TaskScheduleFragment, 1, '2027-05-12');
    const input = taskFormToTaskScheduleInput(toFormValues(occurrence!, {}));
    expect(input).toMatchObject({ originalStartDate: '2027-05-03', rrule: 'FREQ=DAILY' });
  });
});
