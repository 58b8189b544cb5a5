import { addHours, startOfHour } from 'date-fns';
import { AppState } from 'react-native';
import { Observable, share } from 'rxjs';

/** While a computer sleeps, its timers stand still, and not every browser says when it wakes. */
const LONGEST_WAIT = 60_000;

/** Tells when a day, an hour or a minute begins, for `useSyncExternalStore`. */
export function atEachStart(findNext: (now: Date) => Date) {
  // All share one timer: the days of a month are more than a hundred that ask.
  const starts = new Observable<void>((listeners) => {
    let timer: ReturnType<typeof setTimeout>;
    let next = findNext(new Date());
    const look = () => {
      if (Date.now() >= next.getTime()) {
        next = findNext(new Date());
        listeners.next();
      }
      wait();
    };
    const wait = () => {
      timer = setTimeout(look, Math.min(next.getTime() - Date.now() + 100, LONGEST_WAIT));
    };
    wait();
    // Where it is told, nobody has to wait.
    const appState = AppState.addEventListener('change', () => listeners.next());
    return () => {
      clearTimeout(timer);
      appState.remove();
    };
  }).pipe(share());
  return (onChange: () => void): (() => void) => {
    const subscription = starts.subscribe(onChange);
    return () => subscription.unsubscribe();
  };
}

export const atEachHour = atEachStart((now) => startOfHour(addHours(now, 1)));
