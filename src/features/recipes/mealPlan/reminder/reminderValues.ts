import { set } from 'date-fns';
import {
  fromReminderFormValues,
  type ReminderFormValues,
  readWeeklyRule,
} from '@/core/reminders/folderReminder';

export type MealPlanReminderValues = Omit<ReminderFormValues, 'message'>;

const MONDAY = 1;

export function toFormValues(
  currentUserId: string | undefined,
  reminderUsers: readonly { id: string }[] | null | undefined,
  reminder: string | null | undefined,
): MealPlanReminderValues {
  const { weekday, start } = readWeeklyRule(reminder);
  const ownId = currentUserId ? [currentUserId] : [];
  return {
    reminderEnabled: Boolean(reminder),
    byweekday: weekday ?? MONDAY,
    time: start ?? set(new Date(), { hours: 15, minutes: 0, seconds: 0, milliseconds: 0 }),
    reminderUserIds: reminder ? (reminderUsers ?? []).map(({ id }) => id) : ownId,
  };
}

export const fromFormValues = (values: MealPlanReminderValues) => ({
  reminder: fromReminderFormValues({ ...values, message: '' })?.reminderRrule ?? null,
  reminderUserIds: values.reminderUserIds,
});
