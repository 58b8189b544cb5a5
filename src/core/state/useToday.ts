import { addDays, startOfDay } from 'date-fns';
import { useSyncExternalStore } from 'react';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { atEachStart } from './atEachStart';

const today = () => getCalendarEventKeyFromDate(new Date());
const subscribe = atEachStart((now) => startOfDay(addDays(now, 1)));

/** The local date, as "yyyy-MM-dd"; drawn anew at midnight. */
export const useToday = (): string => useSyncExternalStore(subscribe, today);
