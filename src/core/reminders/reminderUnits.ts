import type { NotifyType } from '@/graphql/operations.generated';

interface ReminderUnit {
  minutes: number;
  /** As in "10 minutes before". */
  word: string;
  /** Where room is scarce, as in "10min before". */
  shortWord: string;
  /** On its button in forms; they don't offer a unit without one. */
  label?: string;
}

export const reminderUnits: Record<NotifyType, ReminderUnit> = {
  minutes: { minutes: 1, word: 'minutes', shortWord: 'min', label: 'Mins' },
  hours: { minutes: 60, word: 'hours', shortWord: 'hours', label: 'Hrs' },
  days: { minutes: 24 * 60, word: 'days', shortWord: 'days', label: 'Days' },
  weeks: { minutes: 7 * 24 * 60, word: 'weeks', shortWord: 'weeks' },
};
