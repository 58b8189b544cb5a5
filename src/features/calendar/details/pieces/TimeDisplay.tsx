import { format, isSameDay } from 'date-fns';
import { RRule } from 'rrule';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { ruleOnDay } from '@/core/dates/otherClock';
import { Text, type TextProps } from '@/design/primitives/Text';

interface Times {
  allDay?: boolean | undefined;
  isTask?: boolean | undefined;
  startDate?: Date | undefined;
  endDate?: Date | undefined;
  rruleString?: string | null | undefined;
}

const { fullDayAndMonth, abbreviatedDayNameAndMonthWithTime, timeCondensedLower } = dateDisplayFormat;

function describeTimes({ allDay, isTask, startDate, endDate }: Times): string {
  if (!startDate) return '';
  const end = isTask ? undefined : endDate;
  const join = (pattern: string) =>
    [startDate, end]
      .map((date) => date && format(date, pattern))
      .filter(Boolean)
      .join(' - ');
  const endsLater = end && !isSameDay(startDate, end);
  if (allDay) return endsLater ? join(fullDayAndMonth) : 'All day';
  return join(endsLater ? abbreviatedDayNameAndMonthWithTime : timeCondensedLower);
}

function describeRule(rule: string): string {
  const text = RRule.fromString(rule).toText();
  return `${text.charAt(0).toUpperCase()}${text.slice(1)}`;
}

export function describeTimesAndRule({ rruleString, ...times }: Times): string {
  const text = describeTimes(times);
  if (!rruleString) return text;
  const rule = times.startDate ? ruleOnDay(rruleString, times.startDate) : rruleString;
  return `${text} (${describeRule(rule)})`;
}

export function TimeDisplay({
  allDay,
  isTask,
  startDate,
  endDate,
  rruleString,
  ...textProps
}: Times & TextProps) {
  return (
    <Text variant="subtext" fontWeight="medium" {...textProps}>
      {describeTimesAndRule({ allDay, isTask, startDate, endDate, rruleString })}
    </Text>
  );
}
