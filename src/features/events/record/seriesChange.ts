import { isSameDay } from 'date-fns';
import type { UserFamilyDutyInput } from '@/graphql/operations.generated';
import { changedFields } from '../form/changedFields';
import type { EventFormValues } from './eventFormValues';
import { translateEventFormValuesToUserFamilyDutyInput, translateFormValuesToEvent } from './eventInputs';
import type { SeriesRecord } from './eventRecord';

/** Unless somebody picked another day the series goes on from its first one; only its clock times move. */
export function toSeriesChange(
  series: SeriesRecord,
  values: EventFormValues,
  before: EventFormValues,
): Partial<UserFamilyDutyInput> {
  const [now, then] = [values.when, before.when];
  const isSame = (one?: Date, other?: Date) => (one && other ? isSameDay(one, other) : one === other);
  const keepDays = { series, loaded: then };
  const staysOnDays = isSame(now.start, then.start) && (!now.isEndDayPicked || isSame(now.end, then.end));
  return changedFields(
    translateEventFormValuesToUserFamilyDutyInput(
      translateFormValuesToEvent(values, staysOnDays ? keepDays : undefined),
    ),
    translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(before, keepDays)),
  );
}
