import { type RRuleSet, rrulestr } from 'rrule';
import { addMinutes, dayNamedBy, floatingDay, zoneOffset } from './floatingTime';

const basicForm = (date: Date) => `${date.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`;

/** The rule's last day counts whole, whatever time of that day its text names. */
const untilEndOfDay = (rule: string) =>
  rule.replace(
    /UNTIL=(\d{4})(\d\d)(\d\d)(?:T(\d\d)(\d\d)(\d\d)Z?)?/i,
    (_, year, month, day, hour = '00', minute = '00', second = '00') => {
      const last = dayNamedBy(`${year}-${month}-${day}T${hour}:${minute}:${second}Z`);
      return `UNTIL=${last.replaceAll('-', '')}T235959Z`;
    },
  );

/** An exclusion may be the occurrence's own instant, or the one it would have with the first occurrence's offset. */
const excludedTimes = (exdate: string, offset: number) =>
  [...new Set([offset, zoneOffset(exdate)])].map((minutes) => addMinutes(new Date(exdate), -minutes));

/** A series as a set of the recurrence library, whose occurrences are floating times. */
export function getRRuleForEvent(
  occurringOn: string,
  rruleText: string,
  exdates: readonly string[] | null | undefined,
  startDate?: string | null,
): RRuleSet {
  const offset = startDate ? 0 : zoneOffset(occurringOn);
  const start = startDate ? floatingDay(startDate) : addMinutes(new Date(occurringOn), -offset);
  const excluded = (exdates ?? []).flatMap((exdate) =>
    startDate ? floatingDay(dayNamedBy(exdate)) : excludedTimes(exdate, offset),
  );
  const lines = [`DTSTART:${basicForm(start)}`, `RRULE:${untilEndOfDay(rruleText)}`];
  if (excluded.length) lines.push(`EXDATE:${excluded.map(basicForm).join(',')}`);
  return rrulestr(lines.join('\n'), { forceset: true }) as RRuleSet;
}
