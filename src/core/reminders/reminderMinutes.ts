import type { NotifyType } from '@/graphql/operations.generated';
import { reminderUnits } from './reminderUnits';

/** A reminder's minutes as its form shows them. */
export const translateMinutesBeforeToReadableValues = (
  minutes: number | null | undefined,
  unit: NotifyType,
): string => String((minutes ?? 0) / reminderUnits[unit].minutes);

/** An amount while it is typed, also with a comma: "2,5" hours. */
export const toReadableValue = (typed: string): string =>
  /\d*\.?\d*/.exec(typed.replace(',', '.'))?.[0] ?? '';

export const translateReadableValuesToMinutesBefore = (
  value: string | number | null | undefined,
  unit: NotifyType,
): number => (Number(value) || 0) * reminderUnits[unit].minutes;
