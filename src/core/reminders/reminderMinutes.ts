import { NotifyType } from '@/graphql/operations.generated';

const MINUTES: Partial<Record<NotifyType, number>> = { [NotifyType.days]: 1440, [NotifyType.hours]: 60 };

/** A reminder's minutes as its form shows them. */
export const translateMinutesBeforeToReadableValues = (
  minutes: number | null | undefined,
  unit: NotifyType,
): string => String((minutes ?? 0) / (MINUTES[unit] ?? 1));

/** An amount while it is typed, also with a comma: "2,5" hours. */
export const toReadableValue = (typed: string): string =>
  /\d*\.?\d*/.exec(typed.replace(',', '.'))?.[0] ?? '';

export const translateReadableValuesToMinutesBefore = (
  value: string | number | null | undefined,
  unit: NotifyType,
): number => (Number(value) || 0) * (MINUTES[unit] ?? 1);
