import { changedFields } from '@/core/data/changedFields';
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
  const isItem = eventKindOf(event) === 'item';
  return { ...changedFields(now, then), ...(isItem && { createdFromDailyPlanItemId: event.id }) };
}
