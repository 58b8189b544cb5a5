import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { isCalendarView } from '@/core/config/calendarViewKinds';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { isDayOfCalendar, startOfLocalDay } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { reactiveCalendarAnchorDay, reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { saveCalendarView } from '../saveCalendarView';

/** Links bring a day along, and a view to show it in. What doesn't exist is left out. */
export function useLinkedDay(): void {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { date, view } = useRoute<RouteProp<Routes, 'Calendar'>>().params ?? {};
  useLayoutEffect(() => {
    const day = date === 'today' ? getCalendarEventKeyFromDate(new Date()) : date;
    if (day === undefined || !isDayOfCalendar(day)) return;
    reactiveSelectedDay(day);
    if (!isCalendarView(view)) return;
    saveCalendarView(view);
    reactiveCalendarAnchorDay(startOfLocalDay(day));
  }, [date, view]);
  useEffect(() => {
    // At the start of the app the tabs still put back what they began with.
    if (date && view) queueMicrotask(() => navigation.navigate('Calendar', {}));
  }, [date, view, navigation]);
}
