// The records name each other: a short question can ask for all of them again and again.
const LONGEST_MS = 3000;
const TOO_MUCH = 'This asks for too much at once';
/** Operations run one after the other, so that one end does for all. Outside of them there is none. */
let end = Infinity;
let before = process.cpuUsage();

/** On a busy machine time passes without any work being done. */
function hasWorked(): boolean {
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000 > LONGEST_MS;
}

/** Whoever does the same for many records calls this for each. */
export function checkTime(): void {
  if (performance.now() > end && hasWorked()) throw new Error(TOO_MUCH);
}

export const isTooMuch = ({ message }: Error): boolean => message === TOO_MUCH;

export function withTimeLimit<T>(work: () => T): T {
  end = performance.now() + LONGEST_MS;
  before = process.cpuUsage();
  try {
    return work();
  } finally {
    end = Infinity;
  }
}
