import { changedFields } from '@/core/data/changedFields';
import { dayId } from '@/core/dates/dayId';
import { localDay } from '@/core/dates/floatingTime';
import type { UserFamilyDutyInput } from '@/graphql/operations.generated';
import type { EventFormValues } from './eventFormValues';
import { translateEventFormValuesToUserFamilyDutyInput, translateFormValuesToEvent } from './eventInputs';
import { type EventRecord, eventKindOf, type SeriesRecord } from './eventRecord';

/**
 * What was changed on one day, for all days of its series: the first day is given, moved as this one was. The server
 * knows the rest of them, and what a day that was changed by itself has of its own.
 */
export function toSeriesChange(
  event: EventRecord,
  series: SeriesRecord,
  values: EventFormValues,
  before: EventFormValues,
): Partial<UserFamilyDutyInput> {
  const change = { series, loaded: before.when };
  const [now, then] = [values, before].map((filledIn) =>
    translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(filledIn, change)),
  ) as [UserFamilyDutyInput, UserFamilyDutyInput];
  const { start } = before.when;
  const opened = eventKindOf(event) === 'item' ? event.id : start && dayId(series, localDay(start));
  return { ...changedFields(now, then), createdFromDailyPlanItemId: opened };
}
