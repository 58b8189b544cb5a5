import { AppState } from 'react-native';

const PAUSES_MS = [0, 1000, 2000, 4000, 8000, 16_000, 30_000];

/**
 * Repeats an attempt until it succeeds: with growing pauses, and at once when the app comes back to the foreground.
 * Gives a way to give up.
 */
export function keepTrying(attempt: () => Promise<boolean>): () => void {
  let attempts = 0;
  let timer: ReturnType<typeof setTimeout>;
  let stopped = false;

  const stop = () => {
    stopped = true;
    clearTimeout(timer);
    appState.remove();
  };
  const run = async () => {
    clearTimeout(timer);
    const succeeded = await attempt();
    if (stopped) return;
    if (succeeded) stop();
    else wait();
  };
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(run, PAUSES_MS[Math.min(attempts++, PAUSES_MS.length - 1)]);
  };

  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active') run();
  });
  wait();
  return stop;
}
