// Events that are sent again. Meanwhile one may have begun to repeat, by its person or by somebody else.
import type { Context } from '../../context.ts';
import { once } from '../../tries.ts';
import type { DailyPlanItemInput, UserFamilyDutyInput } from '../../types.generated.ts';
import { type AnyEvent, mayOpen } from './eventAccess.ts';
import { createEvent, createSeries, editEvent, editSeries } from './events.ts';

type Make<Input> = (context: Context, input: Input) => AnyEvent;

const asSingle = (event: AnyEvent | undefined) => (event && !('rrule' in event) ? event : undefined);
const asSeries = (event: AnyEvent | undefined) => (event && 'rrule' in event ? event : undefined);

function find(context: Context, id: string): AnyEvent | undefined {
  const event = context.store.table('events').get(id) ?? context.store.table('eventSeries').get(id);
  return event && mayOpen(context, event) ? event : undefined;
}

/** Makes an event, or changes the one that `make` does. */
export const saveEvent = (
  context: Context,
  event: DailyPlanItemInput,
  make: Make<DailyPlanItemInput> = createEvent,
) =>
  asSingle(
    once<DailyPlanItemInput, AnyEvent>(context, event, {
      make,
      find,
      change(_, found, input, wasAsked) {
        if (!('rrule' in found)) editEvent(context, found.id, input);
        else if (wasAsked('rrule')) createEvent(context, input, found);
        else editSeries(context, found.id, input);
      },
    }),
  );

export const saveSeries = (
  context: Context,
  series: UserFamilyDutyInput,
  make: Make<UserFamilyDutyInput> = createSeries,
) =>
  asSeries(
    once<UserFamilyDutyInput, AnyEvent>(context, series, {
      make,
      find,
      change(_, found, input) {
        if ('rrule' in found) editSeries(context, found.id, input);
        else createSeries(context, { ...input, createdFromDailyPlanItemId: found.id });
      },
    }),
  );
