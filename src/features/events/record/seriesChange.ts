import { dayId } from '@/core/dates/dayId';
import { localDay } from '@/core/dates/floatingTime';
import type { UserFamilyDutyInput } from '@/graphql/operations.generated';
import type { EventFormValues } from './eventFormValues';
import { translateEventFormValuesToUserFamilyDutyInput, translateFormValuesToEvent } from './eventInputs';
import { type EventRecord, eventKindOf, type SeriesRecord } from './eventRecord';

/**
 * The whole series as it is filled in on one of its days, and as it was before: the first day is given, moved as this one
 * was. The server knows the rest of them, and what a day that was changed by itself has of its own.
 */
export function toSeriesInputs(
  event: EventRecord,
  series: SeriesRecord,
  values: EventFormValues,
  before: EventFormValues,
): [now: UserFamilyDutyInput, then: UserFamilyDutyInput] {
  const change = { series, loaded: before.when };
  const [now, then] = [values, before].map((filledIn) =>
    translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(filledIn, change)),
  ) as [UserFamilyDutyInput, UserFamilyDutyInput];
  const { start } = before.when;
  const opened = eventKindOf(event) === 'item' ? event.id : start && dayId(series, localDay(start));
  return [{ ...now, createdFromDailyPlanItemId: opened }, then];
}
