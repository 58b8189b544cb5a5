import type { Context } from '../../context.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import { savesOf } from '../../repeatingTries.ts';
import type { DailyPlanItemInput, UserFamilyDutyInput } from '../../types.generated.ts';
import { type AnyEvent, mayOpen } from './eventAccess.ts';
import { createEvent, createSeries, editEvent, editSeries } from './events.ts';

function find(context: Context, id: string): AnyEvent | undefined {
  const event = context.store.table('events').get(id) ?? context.store.table('eventSeries').get(id);
  return event && mayOpen(context, event) ? event : undefined;
}

export const { saveSingle: saveEvent, saveSeries } = savesOf<
  EventRecord,
  EventSeries,
  DailyPlanItemInput,
  UserFamilyDutyInput
>({
  find,
  createSingle: createEvent,
  createSeries: (context, input, origin) =>
    createSeries(context, origin ? { ...input, createdFromDailyPlanItemId: origin.id } : input),
  editSingle: (context, { id }, input) => editEvent(context, id, input),
  editSeries: (context, { id }, input) => editSeries(context, id, input),
});
