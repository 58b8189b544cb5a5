interface Cancellable<Args extends unknown[]> {
  (...args: Args): void;
  /** Forgets the call that waits. */
  cancel: () => void;
}

/** Calls at once, then at most once in each pause, the last time with what was asked for last. */
export function throttle<Args extends unknown[]>(
  callback: (...args: Args) => void,
  pauseMs: number,
): Cancellable<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest: Args | undefined;
  const wait = () => {
    timer = setTimeout(() => {
      timer = undefined;
      const waiting = latest;
      latest = undefined;
      if (!waiting) return;
      callback(...waiting);
      wait();
    }, pauseMs);
  };
  const call = (...args: Args): void => {
    if (timer !== undefined) {
      latest = args;
      return;
    }
    callback(...args);
    wait();
  };
  const cancel = (): void => {
    latest = undefined;
  };
  return Object.assign(call, { cancel });
}

/** Calls once nothing more has been asked for during the pause. */
export function afterPause<Args extends unknown[]>(
  callback: (...args: Args) => void,
  pauseMs: number,
): Cancellable<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const call = (...args: Args): void => {
    cancel();
    timer = setTimeout(() => callback(...args), pauseMs);
  };
  return Object.assign(call, { cancel });
}
