import { addMonths, addWeeks } from 'date-fns';

export interface BenchEvent {
  id: string;
  title: string;
  start: Date;
  end: Date;
}

interface Period {
  /** The first day of the period that is shown first. */
  first: Date;
  after: (date: Date, count: number) => Date;
  events: readonly BenchEvent[];
}

const makeEvents = (count: number, firstDay: Date, days: number): BenchEvent[] =>
  Array.from({ length: count }, (_, index) => {
    const quarter = 28 + ((index * 7) % 48);
    const at = (quarters: number) =>
      new Date(
        firstDay.getFullYear(),
        firstDay.getMonth(),
        firstDay.getDate() + (index % days),
        0,
        15 * quarters,
      );
    return {
      id: String(index),
      title: `Event ${index}`,
      start: at(quarter),
      end: at(quarter + 2 + (index % 5)),
    };
  });

/** 200 events around a week, and 1,000 in each of two months; some on each day. */
export const periods: Record<'week' | 'month', Period> = {
  week: { first: new Date(2027, 4, 9), after: addWeeks, events: makeEvents(200, new Date(2027, 3, 25), 42) },
  month: {
    first: new Date(2027, 4, 1),
    after: addMonths,
    events: makeEvents(2000, new Date(2027, 4, 1), 61),
  },
};

/** For the page that is measured: milliseconds from a change until it is painted. */
export function timeUntilPainted(change: () => void): Promise<number> {
  const start = performance.now();
  change();
  return new Promise((done) => {
    requestAnimationFrame(() => setTimeout(() => done(performance.now() - start)));
  });
}
