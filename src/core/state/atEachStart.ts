import { addHours, startOfHour } from 'date-fns';
import { AppState } from 'react-native';

/** While a computer sleeps, its timers stand still, and not every browser says when it wakes. */
const LONGEST_WAIT = 60_000;

/** Tells when a day, an hour or a minute begins, for `useSyncExternalStore`. */
export const atEachStart =
  (findNext: (now: Date) => Date) =>
  (onChange: () => void): (() => void) => {
    let timer: ReturnType<typeof setTimeout>;
    let next = findNext(new Date());
    const look = () => {
      if (Date.now() >= next.getTime()) {
        next = findNext(new Date());
        onChange();
      }
      wait();
    };
    const wait = () => {
      timer = setTimeout(look, Math.min(next.getTime() - Date.now() + 100, LONGEST_WAIT));
    };
    wait();
    // Where it is told, nobody has to wait.
    const appState = AppState.addEventListener('change', onChange);
    return () => {
      clearTimeout(timer);
      appState.remove();
    };
  };

export const atEachHour = atEachStart((now) => startOfHour(addHours(now, 1)));
