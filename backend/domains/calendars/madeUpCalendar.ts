import { addDays, todayIn } from '../../dates/dates.ts';

const compact = (day: string) => day.replaceAll('-', '');

/** What somebody's calendar at work may look like this week, for trying things out. */
export function madeUpCalendar(timeZone: string, now: Date): string {
  const today = todayIn(timeZone, now);
  const day = (offset: number) => compact(addDays(today, offset));
  const monday = day(-((new Date(today).getUTCDay() + 6) % 7) - 28);
  return `BEGIN:VCALENDAR
VERSION:2.0
X-WR-CALNAME:Work
X-WR-TIMEZONE:${timeZone}
BEGIN:VEVENT
UID:meeting
SUMMARY:Team meeting
LOCATION:Room 4
DTSTART:${monday}T093000
DTEND:${monday}T101500
RRULE:FREQ=WEEKLY;BYDAY=MO,TH
END:VEVENT
BEGIN:VEVENT
UID:review
SUMMARY:Project review
DTSTART:${day(0)}T130000
DTEND:${day(0)}T140000
END:VEVENT
BEGIN:VEVENT
UID:trip
SUMMARY:Business trip
DTSTART;VALUE=DATE:${day(6)}
DTEND;VALUE=DATE:${day(8)}
END:VEVENT
END:VCALENDAR
`;
}
