import { set } from 'date-fns';
import { RRule, rrulestr } from 'rrule';
import { internalOrderedWeekdayRRules } from '@/core/dates/weekdayRules';

export interface ReminderFormValues {
  reminderEnabled: boolean;
  /** 0 is Sunday. */
  byweekday: number;
  time: Date;
  reminderUserIds: string[];
  message: string;
}

export const emptyReminderInput = {
  reminderBody: '',
  reminderRrule: '',
  reminderUserIds: [] as string[],
};

const atThree = (day: Date) => set(day, { hours: 15, minutes: 0, seconds: 0, milliseconds: 0 });
const DEFAULT_TIME = atThree(new Date());

/**
 * The weekday (0 is Sunday) and the time of a weekly reminder. Its rule has the start in UTC but the weekday in local
 * time, so it must be read and never expanded.
 */
export function readWeeklyRule(text: string | null | undefined): { weekday?: number; start?: Date } {
  if (!text) return {};
  try {
    const { byweekday, dtstart, freq } = rrulestr(text).origOptions;
    const start = dtstart ?? undefined;
    const [first] = [byweekday ?? []].flat();
    if (first === undefined) return { start, weekday: freq === RRule.WEEKLY ? start?.getDay() : undefined };
    const fromMonday = typeof first === 'object' ? first.weekday : RRule[first as 'MO'].weekday;
    return { start, weekday: (fromMonday + 1) % 7 };
  } catch {
    return {};
  }
}

export function fromReminderFormValues(values: ReminderFormValues): typeof emptyReminderInput | undefined {
  if (!values.reminderEnabled) return undefined;
  const weekday = internalOrderedWeekdayRRules[values.byweekday] ?? RRule.SU;
  const rule = new RRule({ freq: RRule.WEEKLY, dtstart: values.time, byweekday: [weekday] });
  return {
    reminderRrule: rule.toString(),
    reminderUserIds: values.reminderUserIds,
    reminderBody: values.message ?? '',
  };
}

/** Without a reminder nobody is reminded, whoever was before. */
export const remindedIds = (
  reminder: unknown,
  users: readonly { id: string }[] | null | undefined,
): string[] => (reminder ? (users ?? []).map(({ id }) => id) : []);

interface StoredReminder {
  rrule: string | null;
  body: string | null;
  users: readonly { id: string }[] | null;
}

export function toReminderFormValues(
  currentUserId?: string | null,
  folderName?: string | null,
  reminder?: StoredReminder | null,
): ReminderFormValues {
  const { weekday = 0, start } = reminder ? readWeeklyRule(reminder.rrule) : { start: DEFAULT_TIME };
  return {
    reminderEnabled: Boolean(reminder),
    byweekday: weekday,
    time: start ?? atThree(new Date()),
    reminderUserIds: reminder
      ? (reminder.users ?? []).map(({ id }) => id)
      : currentUserId
        ? [currentUserId]
        : [],
    message: reminder?.body ?? `Time to review & organize your ${folderName ? `${folderName} ` : ''}folder.`,
  };
}
