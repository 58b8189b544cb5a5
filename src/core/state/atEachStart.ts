import { addHours, startOfHour } from 'date-fns';
import { AppState } from 'react-native';

/** Tells when a day, an hour or a minute begins, for `useSyncExternalStore`. */
export const atEachStart =
  (findNext: (now: Date) => Date) =>
  (onChange: () => void): (() => void) => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(
        () => {
          onChange();
          wait();
        },
        findNext(new Date()).getTime() - Date.now() + 100,
      );
    };
    wait();
    // The timers of a sleeping device are late.
    const appState = AppState.addEventListener('change', onChange);
    return () => {
      clearTimeout(timer);
      appState.remove();
    };
  };

export const atEachHour = atEachStart((now) => startOfHour(addHours(now, 1)));
