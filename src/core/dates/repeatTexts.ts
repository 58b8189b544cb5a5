import { Frequency } from 'rrule';

const UNITS: Partial<Record<Frequency, string>> = {
  [Frequency.DAILY]: 'days',
  [Frequency.WEEKLY]: 'weeks',
  [Frequency.MONTHLY]: 'months',
  [Frequency.YEARLY]: 'years',
};

export const getTextFrequencyFromRRuleValue = (frequency: Frequency): string | undefined => UNITS[frequency];

export const getWeekOfMonth = (date: Date): number => Math.ceil(date.getDate() / 7);
