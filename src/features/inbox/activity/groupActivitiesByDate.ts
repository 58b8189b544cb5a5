import { format, isToday, isYesterday } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

interface Dated {
  createdAt: string | null;
}

export interface ActivitySection<Activity> {
  /** Empty for today. */
  title: string;
  data: Activity[];
}

function labelOf({ createdAt }: Dated): string {
  const day = new Date(createdAt ?? Date.now());
  if (isToday(day)) return '';
  return isYesterday(day) ? 'Yesterday' : format(day, dateDisplayFormat.abbreviatedDayAndMonth);
}

/** In the order in which the days first occur. */
export const groupActivitiesByDate = <Activity extends Dated>(
  activities: readonly Activity[],
): ActivitySection<Activity>[] => {
  const days = new Map<string, Activity[]>();
  for (const activity of activities) {
    const title = labelOf(activity);
    days.set(title, [...(days.get(title) ?? []), activity]);
  }
  return [...days].map(([title, data]) => ({ title, data }));
};
