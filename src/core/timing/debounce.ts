/** Calls at once and, when more was asked for meanwhile, once again after a pause of that length. */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, pauseMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest: Args | undefined;
  return (...args: Args): void => {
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
}
