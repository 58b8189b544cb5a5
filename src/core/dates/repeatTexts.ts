import { isValid } from 'date-fns';
import { Frequency, RRule } from 'rrule';
import { sendError } from '@/core/reporting/crashReporter';
import { Recurring } from '@/graphql/operations.generated';

/** The rule with which a newly repeated item starts. */
export function getRRuleForOccurrence({ recurring }: { recurring?: string | null }): string | undefined {
  if (recurring === Recurring.none) return undefined;
  if (recurring === Recurring.rrule)
    return new RRule({ freq: RRule.WEEKLY }).toString().replace('RRULE:', '');
  sendError(new Error(`unsupported occurrence: ${recurring}`));
  return '';
}

const UNITS: Partial<Record<Frequency, string>> = {
  [Frequency.DAILY]: 'days',
  [Frequency.WEEKLY]: 'weeks',
  [Frequency.MONTHLY]: 'months',
  [Frequency.YEARLY]: 'years',
};

export const getTextFrequencyFromRRuleValue = (frequency: Frequency): string | undefined => UNITS[frequency];

export function getEndingValueFromRRule(rule?: RRule | null): string | Date | undefined {
  if (!rule) return undefined;
  const { count, until } = rule.options;
  if (count) return String(count);
  return until && isValid(until) ? until : new Date();
}

/** "On the 2nd Tuesday" of "every month on the 2nd Tuesday for 5 times" */
export function getByMonthdayTextFromRRuleValue(rule?: RRule | null): string | undefined {
  if (!rule) return undefined;
  const text = rule.toText();
  const [days = ''] = text.slice(Math.max(0, text.indexOf(' on'))).split(/\b(?:for|until)\b/);
  const trimmed = days.trim();
  return trimmed.charAt(0).toUpperCase() + trimmed.slice(1);
}

export const getWeekOfMonth = (date: Date): number => Math.ceil(date.getDate() / 7);
