// Between an instant and the wall-clock time of a zone. A "zoned date" reads, in UTC, as the clock on the wall does.
import { minutesAhead } from './minutesAhead';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

type DateLike = Date | string;

/** The hours of a name such as "GMT+5"; nothing for any other name. */
export function getOffsetFromGMT(zone: string): number | undefined {
  const match = /^gmt([+-]\d{1,2})/i.exec(zone);
  return match ? Number(match[1]) : undefined;
}

export function fromUtcToTimezone(instant: DateLike, zone: string, reference: DateLike = instant): Date {
  const date = new Date(instant);
  const hours = getOffsetFromGMT(zone);
  if (hours) return new Date(date.getTime() + hours * HOUR);
  return new Date(date.getTime() + minutesAhead(zone, new Date(reference)) * MINUTE);
}

export function fromTimezoneToUtc(zoned: DateLike, zone: string): Date {
  const date = new Date(zoned);
  const hours = getOffsetFromGMT(zone);
  if (hours) return new Date(date.getTime() - hours * HOUR);
  // The offset holds at the instant sought, which is only known after a first guess.
  const guess = date.getTime() - minutesAhead(zone, date) * MINUTE;
  return new Date(date.getTime() - minutesAhead(zone, new Date(guess)) * MINUTE);
}

export function isValidIANATimeZone(name: string): boolean {
  try {
    return !Number.isNaN(fromTimezoneToUtc(new Date(), name).getTime());
  } catch {
    return false;
  }
}
