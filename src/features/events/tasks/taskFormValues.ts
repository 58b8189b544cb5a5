import { BACKWARDS_COMPATIBILITY_EMOJI } from '@/core/config/constants';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { occurrenceDatesForTime } from '@/core/dates/occurrenceFields';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import {
  NotifyType,
  type TaskInput,
  type TaskScheduleInput,
  TaskStatus,
} from '@/graphql/operations.generated';
import { type ReminderValues, toReminderValues } from '../record/eventFormValues';
import { toMinutesBefore, withoutPrefix } from '../record/eventInputs';

export const NEW_TASK_ID = 'new';

export interface TaskTimes {
  day?: Date | undefined;
  /** Its day doesn't count. Without a time the to-do takes the whole day. */
  time?: Date | undefined;
  /** How it repeats, with or without "RRULE:". */
  rrule?: string | undefined;
}

/** Without a day nothing repeats, whatever was chosen before the day was taken away. */
export const repeats = ({ day, rrule }: TaskTimes): boolean => Boolean(day && rrule);

export interface TaskFormValues extends ReminderValues {
  name: string;
  emoji: string | null;
  location: string | null;
  description: string;
  when: TaskTimes;
  userIds: string[];
  createdFromDiscussionId: string | undefined;
  listId: string | null;
  sectionId: string | null;
  status: TaskStatus;
}

/** A to-do, or one occurrence of a repeating one, as the form needs it. */
export type TaskRecord = Partial<TranslatedTask> & Pick<TranslatedTask, 'id' | 'type'>;

export const defaultValues = (fields: Partial<TranslatedTask>): TaskRecord => ({
  id: NEW_TASK_ID,
  type: 'task',
  emoji: BACKWARDS_COMPATIBILITY_EMOJI,
  name: '',
  description: '',
  status: TaskStatus.pending,
  minutesBefore: [10],
  notifyType: NotifyType.minutes,
  users: [],
  ...fields,
});

/** Of an occurrence the form shows the first day of its series. */
function timesOf(task: TaskRecord): TaskTimes {
  const { type, timeRange, originalOccurringOn: moment, originalStartDate } = task;
  if (type === 'in-memory-task') {
    const rrule = task.rrule ?? undefined;
    if (originalStartDate) return { day: startOfLocalDay(originalStartDate), rrule };
    const first = moment ? new Date(moment) : undefined;
    return { day: first, time: first, rrule };
  }
  const day = timeRange?.currentOffsetStart ?? timeRange?.start;
  return { day, time: timeRange?.anytime ? undefined : day, rrule: task.taskSchedule?.rrule ?? undefined };
}

interface FormPlace {
  discussionId?: string | undefined;
  listId?: string | null | undefined;
  sectionId?: string | null | undefined;
}

export function toFormValues(
  task: TaskRecord,
  { discussionId, listId, sectionId }: FormPlace,
): TaskFormValues {
  return {
    name: task.name ?? '',
    emoji: task.emoji ?? null,
    location: task.location ?? null,
    description: task.description ?? '',
    when: timesOf(task),
    ...toReminderValues(task),
    userIds: (task.users ?? []).map(({ id }) => id),
    createdFromDiscussionId: task.discussion?.id ?? discussionId,
    listId: listId ?? null,
    sectionId: sectionId ?? null,
    status: (task.type === 'task' && task.status) || TaskStatus.pending,
  };
}

type SentAlike = Omit<
  TaskFormValues,
  'when' | 'notify' | 'notifyAmount' | 'createdFromDiscussionId' | 'status'
>;

const commonInput = (
  values: TaskFormValues,
): SentAlike & Pick<TaskInput, 'minutesBefore' | 'discussionId'> => ({
  name: values.name,
  emoji: values.emoji || BACKWARDS_COMPATIBILITY_EMOJI,
  location: values.location,
  description: values.description,
  minutesBefore: toMinutesBefore(values),
  notifyType: values.notifyType,
  userIds: values.userIds,
  discussionId: values.createdFromDiscussionId,
  listId: values.listId,
  sectionId: values.sectionId,
});

export function taskDatesOf({ day, time }: TaskTimes) {
  if (!day) return { occurringOn: null, startDate: null, endDate: null };
  const { occurringOn, startDate, endDate } = occurrenceDatesForTime(day, time);
  return { occurringOn, startDate, endDate };
}

export const taskFormToTaskInput = (values: TaskFormValues): TaskInput => ({
  ...commonInput(values),
  ...taskDatesOf(values.when),
  status: values.status,
});

export function taskFormToTaskScheduleInput(values: TaskFormValues): TaskScheduleInput {
  const { occurringOn, startDate, endDate } = taskDatesOf(values.when);
  return {
    ...commonInput(values),
    originalOccurringOn: occurringOn ?? new Date().toISOString(),
    originalStartDate: startDate,
    originalEndDate: endDate,
    rrule: withoutPrefix(values.when.rrule),
  };
}
