import { differenceInCalendarDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { startOfLocalDay } from '@/core/dates/floatingTime';

interface Dated {
  createdAt: string | null;
}

export interface ActivitySection<Activity> {
  /** Empty for today. */
  title: string;
  data: Activity[];
}

function labelOf({ createdAt }: Dated, today: Date): string {
  const day = createdAt ? new Date(createdAt) : today;
  const age = differenceInCalendarDays(today, day);
  if (age === 0) return '';
  return age === 1 ? 'Yesterday' : format(day, dateDisplayFormat.abbreviatedDayAndMonth);
}

/** In the order in which the days first occur. */
export const groupActivitiesByDate = <Activity extends Dated>(
  activities: readonly Activity[],
  today: string,
): ActivitySection<Activity>[] => {
  const days = new Map<string, Activity[]>();
  for (const activity of activities) {
    const title = labelOf(activity, startOfLocalDay(today));
    days.set(title, [...(days.get(title) ?? []), activity]);
  }
  return [...days].map(([title, data]) => ({ title, data }));
};
