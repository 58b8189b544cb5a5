import { AppState } from 'react-native';

const PAUSE_MS = 300;

const waiting = new Set<() => void>();
// From then on, the system may end the app at any time.
AppState.addEventListener('change', () => waiting.forEach((write) => void write()));

/** A phone would keep each letter waiting for its write, which comes with the next pause. Gives what takes it back. */
export function writeSoon(write: () => void): () => void {
  const cancel = () => {
    clearTimeout(timer);
    waiting.delete(finish);
  };
  const finish = () => {
    cancel();
    write();
  };
  const timer = setTimeout(finish, PAUSE_MS);
  waiting.add(finish);
  return cancel;
}
