import { RRuleSet, rrulestr } from 'rrule';
import { sendError } from '@/core/reporting/crashReporter';
import { addMinutes, type DateLike, dayNamedBy, floatingDay, zoneOffset } from './floatingTime';

const BASIC_FORM = /(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z/;
const KNOWN_PART =
  /^(FREQ|INTERVAL|COUNT|UNTIL|WKST|BY(SECOND|MINUTE|HOUR|DAY|MONTHDAY|YEARDAY|WEEKNO|MONTH|SETPOS))=./i;

/** UTC minus the time on a clock, in minutes. */
type OffsetAt = (moment: DateLike) => number;

const basicForm = (date: Date) => `${date.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`;

/** A rule's end as a floating time. Only midnight, here or in UTC, names a whole day; any other end is a moment. */
function endOf(text: string, offsetAt: OffsetAt): string {
  const [, day = '', time = '000000', zone] = /^(\d{8})(?:T(\d{6})(Z)?)?/i.exec(text) ?? [];
  if (time === '000000') return `${day}T235959Z`;
  if (!zone) return `${day}T${time}Z`;
  const instant = new Date(`${day}T${time}Z`.replace(BASIC_FORM, '$1-$2-$3T$4:$5:$6Z'));
  const floating = basicForm(addMinutes(instant, -offsetAt(instant)));
  return floating.replace('T000000Z', 'T235959Z');
}

/** What the library knows of a rule. Other calendars write more. */
function readable(rule: string, offsetAt: OffsetAt): string {
  const parts = rule.replace(/^RRULE:/i, '').split(';');
  return parts
    .filter((part) => KNOWN_PART.test(part))
    .map((part) => part.replace(/^UNTIL=(.*)/i, (_, end) => `UNTIL=${endOf(end, offsetAt)}`))
    .join(';');
}

/** An exclusion may be the occurrence's own instant, or the one it would have with the first occurrence's offset. */
const excludedTimes = (exdate: string, offset: number, offsetAt: OffsetAt) =>
  [...new Set([offset, offsetAt(exdate)])].map((minutes) => addMinutes(new Date(exdate), -minutes));

/** A series as a set of the recurrence library, whose occurrences are floating times. An unreadable rule has none. */
export function getRRuleForEvent(
  occurringOn: string,
  rruleText: string,
  exdates: readonly string[] | null | undefined,
  startDate?: string | null,
  offsetAt: OffsetAt = zoneOffset,
): RRuleSet {
  const offset = startDate ? 0 : offsetAt(occurringOn);
  const start = startDate ? floatingDay(startDate) : addMinutes(new Date(occurringOn), -offset);
  const excluded = (exdates ?? []).flatMap((exdate) =>
    startDate ? floatingDay(dayNamedBy(exdate)) : excludedTimes(exdate, offset, offsetAt),
  );
  const lines = [`DTSTART:${basicForm(start)}`, `RRULE:${readable(rruleText, offsetAt)}`];
  if (excluded.length) lines.push(`EXDATE:${excluded.map(basicForm).join(',')}`);
  try {
    return rrulestr(lines.join('\n'), { forceset: true }) as RRuleSet;
  } catch (error) {
    sendError(error, undefined, { rule: rruleText });
    return new RRuleSet();
  }
}
