const QUARTER_HOUR = 900_000;

const clocks = new Map<string, Intl.DateTimeFormat>();
const offsets = new Map<string, number>();

function clockOf(zone: string): Intl.DateTimeFormat {
  const known = clocks.get(zone);
  if (known) return known;
  const numeric = 'numeric';
  const clock = new Intl.DateTimeFormat('en-US', {
    timeZone: zone,
    hourCycle: 'h23',
    year: numeric,
    month: numeric,
    day: numeric,
    hour: numeric,
    minute: numeric,
  });
  clocks.set(zone, clock);
  return clock;
}

/**
 * The minutes by which the clocks of a zone are ahead of UTC; NaN for a zone that isn't known. It reads the clock
 * itself, because the JavaScript engine of phones doesn't tell offsets.
 */
export function minutesAhead(zone: string, date: Date): number {
  // Clocks are only ever changed at a quarter of an hour.
  const time = Math.floor(date.getTime() / QUARTER_HOUR) * QUARTER_HOUR;
  const key = `${zone} ${time}`;
  const known = offsets.get(key);
  if (known !== undefined) return known;
  try {
    const read = clockOf(zone).format(time).match(/\d+/g)?.map(Number) ?? [];
    const [month = Number.NaN, day, year = Number.NaN, hour = Number.NaN, minute] = read;
    // Some devices call midnight 24.
    const offset = (Date.UTC(year, month - 1, day, hour % 24, minute) - time) / 60_000;
    offsets.set(key, offset);
    return offset;
  } catch {
    return Number.NaN;
  }
}
