/** A Sunday in the middle of six weeks full of events. */
export const WEEK = new Date(2027, 4, 9);

export interface WeekEvent {
  id: string;
  title: string;
  start: Date;
  end: Date;
}

/** 200 events over six weeks, some on each day. */
export const weekEvents = Array.from({ length: 200 }, (_, index): WeekEvent => {
  const [day, quarter] = [(index % 42) - 14, 28 + ((index * 7) % 48)];
  const at = (quarters: number) => new Date(2027, 4, 9 + day, 0, 15 * quarters);
  return {
    id: String(index),
    title: `Event ${index}`,
    start: at(quarter),
    end: at(quarter + 2 + (index % 5)),
  };
});

/** For the page that is measured: milliseconds from a change until it is painted. */
export function timeUntilPainted(change: () => void): Promise<number> {
  const start = performance.now();
  change();
  return new Promise((done) => {
    requestAnimationFrame(() => setTimeout(() => done(performance.now() - start)));
  });
}
