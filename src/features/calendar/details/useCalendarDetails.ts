import { useReactiveVar } from '@apollo/client/react';
import { randomUUID } from 'expo-crypto';
import {
  type CalendarDetails,
  INITIAL_CALENDAR_DETAILS,
  reactiveTappedCalendarDetails,
} from '@/core/state/reactiveVariables';

/** Shows in the details sheet what was tapped. */
export const setCalendarDetails = (details: Omit<CalendarDetails, 'key'>): void =>
  void reactiveTappedCalendarDetails({ ...details, key: randomUUID() });

export const resetCalendarDetails = (): void => void reactiveTappedCalendarDetails(INITIAL_CALENDAR_DETAILS);

/** Takes a to-do of one day out of the list on show, which closes when nothing is left of it. */
export function dropFromCalendarDetails(taskKey: string): void {
  const details = reactiveTappedCalendarDetails();
  if (details.display !== 'tasks' || !details.items) return;
  const items = details.items.filter(({ key }) => key !== taskKey);
  if (items.length > 0) setCalendarDetails({ ...details, items });
  else resetCalendarDetails();
}

/** What is tapped in the calendar, for the details sheet and for the frames around it in the views. */
export function useCalendarDetails() {
  const details = useReactiveVar(reactiveTappedCalendarDetails);
  return {
    details,
    setCalendarDetails,
    resetCalendarDetails,
    /** Also true for the other days and occurrences of what was tapped. */
    itemIsSelected: (item?: { id: string } | null): boolean =>
      Boolean(item && details.items?.some(({ id }) => id === item.id)),
  };
}
