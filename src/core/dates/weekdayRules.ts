import { RRule } from 'rrule';

// What a recurrence rule calls the days.
export const internalOrderedWeekdayRRules = [
  RRule.SU,
  RRule.MO,
  RRule.TU,
  RRule.WE,
  RRule.TH,
  RRule.FR,
  RRule.SA,
] as const;
export const orderedweekdayRRules = [
  RRule.MO,
  RRule.TU,
  RRule.WE,
  RRule.TH,
  RRule.FR,
  RRule.SA,
  RRule.SU,
] as const;
