import { object, string } from 'yup';
import { getStartAndEndDateTime } from './occurrenceFields';

export const hourValidation = string().matches(
  /^(0?[1-9]|1[0-2])$/,
  '* Please provide a valid hour value (eg. 12)',
);
export const minuteValidation = string().matches(
  /^[0-5]?\d$/,
  '* Please provide a valid minute value (eg. 00)',
);

/** What the event form accepts. */
export const validationSchema = object({
  name: string().required('Name is required'),
  startHour: hourValidation,
  startMinute: minuteValidation,
  endHour: hourValidation,
  endMinute: minuteValidation,
});

interface TimeValues {
  timeRange?: Parameters<typeof getStartAndEndDateTime>[0];
  occurrence?: Parameters<typeof getStartAndEndDateTime>[1];
}

/** A check of the whole form, which marks the given fields when the event ends before it starts. */
export const validateStartAndEndTime =
  (fieldNames: readonly string[]) =>
  ({ timeRange, occurrence }: TimeValues): Record<string, string> => {
    if (!timeRange?.start) return {};
    const { startDateTime, endDateTime } = getStartAndEndDateTime(timeRange, occurrence);
    if (!(startDateTime > endDateTime)) return {};
    return Object.fromEntries(fieldNames.map((name) => [name, '* Start time must be prior to end time']));
  };
