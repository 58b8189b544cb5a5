// A rule names its days by their weekday, their date or their place in the month. For app and backend.
const DAY = 86_400_000;

/** As rules write them, Monday first. */
export const WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

const later = (day: string, days: number): string =>
  new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);

export const weekdayOf = (day: string): string => WEEKDAYS[(new Date(day).getUTCDay() + 6) % 7] ?? '';

/** The second Tuesday of a month, or its last Friday, which may also be called the fourth. */
function placesInMonth(day: string): string[] {
  const weekday = weekdayOf(day);
  const place = `+${Math.ceil(Number(day.slice(8)) / 7)}${weekday}`;
  const isLast = later(day, 7).slice(0, 7) !== day.slice(0, 7);
  return isLast ? [`-1${weekday}`, place] : [place];
}

export const weekdayOfMonth = (day: string): string => placesInMonth(day)[0] ?? '';

/** Whether "2TU", with or without a sign, names a day. */
export const isPlaceOf = (day: string, place: string): boolean =>
  placesInMonth(day).includes(place.replace(/^(?=\d)/, '+'));

/** "+2FR" becomes what names another day, if it names the first. */
export const movePlace = (place: string, from: string, to: string): string =>
  isPlaceOf(from, place) && !isPlaceOf(to, place) ? weekdayOfMonth(to) : place;

/** "+1FR" becomes "+1SA". */
const moveWeekday = (text: string, days: number): string =>
  text.replace(/[a-z]{2}$/i, (day) => WEEKDAYS.at((WEEKDAYS.indexOf(day.toUpperCase()) + days) % 7) ?? day);

/** The first of a month follows on the last. */
function moveDate(text: string, days: number): string {
  const day = Number(text) + days;
  if (day === 0) return days > 0 ? '1' : '-1';
  return String(day > 31 ? 1 : day);
}

function movePart(part: string, from: string, to: string): string {
  const days = (Date.parse(to) - Date.parse(from)) / DAY;
  const [name = '', value = ''] = part.split('=');
  const each = (move: (one: string) => string) => `${name}=${value.split(',').map(move).join(',')}`;
  if (/^(BYDAY|WKST)$/i.test(name))
    return each((one) => (isPlaceOf(from, one) ? movePlace(one, from, to) : moveWeekday(one, days)));
  if (/^BYMONTHDAY$/i.test(name))
    return each((one) =>
      Number(one) === Number(from.slice(8)) ? String(Number(to.slice(8))) : moveDate(one, days),
    );
  const [, lastDay] = /^UNTIL=(\d{8})(?:T000000Z?)?$/i.exec(part) ?? [];
  if (!lastDay) return part;
  const day = later(lastDay.replace(/(....)(..)/, '$1-$2-'), days);
  return part.replace(lastDay, day.replaceAll('-', ''));
}

/** A rule by which something takes place on one day, as it reads where that is another day, or once all have moved. */
export function moveRule(rule: string, from: string, to: string): string {
  if (from === to) return rule;
  const parts = rule.split(';');
  // Every other week begins on another day as well.
  if (/FREQ=WEEKLY/i.test(rule) && /INTERVAL/i.test(rule) && !/WKST/i.test(rule)) parts.push('WKST=MO');
  return parts.map((part) => movePart(part, from, to)).join(';');
}

/** "+2FR", or "FR" between some dates of a month. */
const DAY_OF_MONTH = /BYDAY=([+-]?[1-4])?([A-Z]{2})(;BYMONTHDAY=[-\d,]+)?(?=;|$)/i;
const WEEKS = ['+1', '+2', '+3', '+4', '-1'];

/** Between which dates the second one of a weekday lies, or the last one. */
function datesOf(week: string): string[] {
  const first = Number(week) < 0 ? -7 : 7 * Number(week) - 6;
  return Array.from({ length: 7 }, (_, day) => String(first + day));
}

/**
 * A rule once all its days are some days later. The day after a second Friday isn't always a second Saturday: of those,
 * the rule says between which dates they are.
 */
export function turnRule(rule: string, from: string, to: string): string {
  const moved = moveRule(rule, from, to);
  const [, week, weekday = '', between = ''] = DAY_OF_MONTH.exec(rule) ?? [];
  if (from === to || !/FREQ=MONTHLY/i.test(rule) || !(week || between)) return moved;
  const days = (Date.parse(to) - Date.parse(from)) / DAY;
  const dates = (week ? datesOf(week) : between.split(/[=,]/).slice(1)).map((date) => moveDate(date, days));
  const isInOneMonth = new Set(dates.map((date) => Number(date) < 0)).size === 1;
  if (/INTERVAL=([2-9]|1\d)/i.test(rule) && !isInOneMonth) return moved;
  const place = WEEKS.find((one) => String(datesOf(one)) === String(dates));
  const day = moveWeekday(weekday, days);
  return moved.replace(DAY_OF_MONTH, `BYDAY=${place ? place + day : `${day};BYMONTHDAY=${dates}`}`);
}
