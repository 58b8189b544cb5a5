import { randomUUID } from 'expo-crypto';
import { BACKWARDS_COMPATIBILITY_EMOJI } from '@/core/config/constants';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { occurrenceDatesForTime } from '@/core/dates/occurrenceFields';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import {
  type OccurrenceValue,
  type ReminderValues,
  toReminderValues,
} from '@/features/events/record/eventFormValues';
import { toMinutesBefore, withoutPrefix } from '@/features/events/record/eventInputs';
import {
  NotifyType,
  type TaskInput,
  type TaskScheduleInput,
  TaskStatus,
} from '@/graphql/operations.generated';

export const NEW_TASK_ID = 'new';

export interface TaskFormValues extends ReminderValues {
  name: string;
  emoji: string | null;
  location: string | null;
  description: string;
  /** Its day doesn't count. Without a time the to-do takes the whole day. */
  time?: Date | undefined;
  occurrence: OccurrenceValue;
  userIds: string[];
  createdFromDiscussionId: string | undefined;
  listId: string | undefined;
  sectionId: string | null;
  status: TaskStatus;
  /** The same for each attempt to save, so that none is stored twice. */
  idempotencyKey: string;
}

type TaskRecord = Partial<TranslatedTask> & Pick<TranslatedTask, 'id' | 'type'>;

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
function whenOf(task: TaskRecord): { start?: Date | undefined; isAllDay: boolean; rule?: string | null } {
  const isAllDay = task.timeRange?.anytime ?? false;
  if (task.type === 'in-memory-task') {
    const { originalOccurringOn: moment, originalStartDate: day } = task;
    const start = day ? startOfLocalDay(day) : moment ? new Date(moment) : undefined;
    return { start, isAllDay, rule: task.rrule ?? null };
  }
  const start = task.timeRange?.currentOffsetStart ?? task.timeRange?.start;
  return { start, isAllDay, rule: task.taskSchedule?.rrule ?? null };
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
  const { start, isAllDay, rule } = whenOf(task);
  return {
    name: task.name ?? '',
    emoji: task.emoji ?? null,
    location: task.location ?? null,
    description: task.description ?? '',
    time: isAllDay ? undefined : start,
    occurrence: { onceOn: !rule, occurringOn: start?.toISOString(), rruleString: rule ?? undefined },
    ...toReminderValues(task),
    userIds: (task.users ?? []).map(({ id }) => id),
    createdFromDiscussionId: task.discussion?.id ?? discussionId,
    listId: listId ?? undefined,
    sectionId: sectionId ?? null,
    status: (task.type === 'task' && task.status) || TaskStatus.pending,
    idempotencyKey: randomUUID(),
  };
}

const commonInput = (values: TaskFormValues) => ({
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
  idempotencyKey: values.idempotencyKey,
});

export function taskDatesOf({ occurrence, time }: Pick<TaskFormValues, 'occurrence' | 'time'>) {
  if (!occurrence.occurringOn) return { occurringOn: null, startDate: null, endDate: null };
  const { occurringOn, startDate, endDate } = occurrenceDatesForTime(new Date(occurrence.occurringOn), time);
  return { occurringOn, startDate, endDate };
}

export const taskFormToTaskInput = (values: TaskFormValues): TaskInput => ({
  ...commonInput(values),
  ...taskDatesOf(values),
  status: values.status,
});

export function taskFormToTaskScheduleInput(values: TaskFormValues): TaskScheduleInput {
  const rrule = withoutPrefix(values.occurrence.rruleString);
  if (!rrule) throw new Error('Please choose again how this task repeats.');
  const { occurringOn, startDate, endDate } = taskDatesOf(values);
  return {
    ...commonInput(values),
    originalOccurringOn: occurringOn ?? new Date().toISOString(),
    originalStartDate: startDate,
    originalEndDate: endDate,
    rrule,
  };
}
