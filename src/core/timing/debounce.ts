/**
 * Calls at once and, when more was asked for meanwhile, once again after a pause of that length. `cancel` forgets what
 * waits.
 */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, pauseMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest: Args | undefined;
  const call = (...args: Args): void => {
    if (timer === undefined) callback(...args);
    else latest = args;
    clearTimeout(timer);
    timer = setTimeout(() => {
      const waiting = latest;
      timer = undefined;
      latest = undefined;
      if (waiting) callback(...waiting);
    }, pauseMs);
  };
  const cancel = (): void => {
    latest = undefined;
  };
  return Object.assign(call, { cancel });
}
