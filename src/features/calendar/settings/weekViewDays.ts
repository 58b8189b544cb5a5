import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';

/** At least one day of the week always stays. */
export function saveWeekViewDays(weekViewDays: readonly number[]): void {
  if (weekViewDays.length > 0) saveSettingsFields('calendar', { weekViewDays: [...weekViewDays] });
}

/** The chosen days with this one, or without it when it was among them. */
export function withWeekDayToggled(day: number): number[] {
  const { weekViewDays } = getSettingsValue('calendar');
  return weekViewDays.includes(day) ? weekViewDays.filter((other) => other !== day) : [...weekViewDays, day];
}
