import { addDays, startOfDay } from 'date-fns';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';

const today = () => getCalendarEventKeyFromDate(new Date());

function subscribe(onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const midnight = startOfDay(addDays(new Date(), 1));
    timer = setTimeout(
      () => {
        onChange();
        wait();
      },
      midnight.getTime() - Date.now() + 100,
    );
  };
  wait();
  // The timers of a sleeping device are late.
  const appState = AppState.addEventListener('change', onChange);
  return () => {
    clearTimeout(timer);
    appState.remove();
  };
}

/** The local date, as "yyyy-MM-dd"; drawn anew at midnight. */
export const useToday = (): string => useSyncExternalStore(subscribe, today);
