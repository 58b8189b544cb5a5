// What people plan once or again and again, an event or a to-do, and then send again. Meanwhile it may have begun to
// repeat, or ceased to, by its person or by somebody else.
import type { Context } from './context.ts';
import { once } from './tries.ts';

interface Thing {
  id: string;
}

interface Keyed {
  idempotencyKey?: string | null;
}

interface Steps<Single extends Thing, Series extends Thing, SingleInput, SeriesInput> {
  /** Nothing when it is gone, or no longer open to the viewer. */
  find: (context: Context, id: string) => Single | Series | undefined;
  /** Each may go on from what it has been before. */
  createSingle: (context: Context, input: SingleInput, origin?: Series) => Single;
  createSeries: (context: Context, input: SeriesInput, origin?: Single) => Series;
  editSingle: (context: Context, single: Single, input: SingleInput) => Single;
  editSeries: (context: Context, series: Series, input: SingleInput | SeriesInput) => Series;
}

/** Ways to save each kind: they make one, or change the one that `make` does. */
export function savesOf<
  Single extends Thing,
  Series extends Thing & { rrule: string | null },
  SingleInput extends Keyed,
  SeriesInput extends Keyed,
>(steps: Steps<Single, Series, SingleInput, SeriesInput>) {
  const { find, createSingle, createSeries, editSingle, editSeries } = steps;
  const repeats = (thing: Single | Series): thing is Series => 'rrule' in thing;
  return {
    saveSingle(
      context: Context,
      input: SingleInput,
      make: (context: Context, input: SingleInput) => Single = createSingle,
    ): Single | undefined {
      const saved = once<SingleInput, Single | Series>(context, input, {
        make,
        find,
        change(context, found, changes, wasAsked) {
          if (!repeats(found)) editSingle(context, found, changes as SingleInput);
          else if (wasAsked('rrule')) createSingle(context, changes as SingleInput, found);
          else editSeries(context, found, changes as SingleInput);
        },
      });
      return saved && !repeats(saved) ? saved : undefined;
    },
    saveSeries(
      context: Context,
      input: SeriesInput,
      make: (context: Context, input: SeriesInput) => Series = createSeries,
    ): Series | undefined {
      const saved = once<SeriesInput, Single | Series>(context, input, {
        make,
        find,
        change(context, found, changes) {
          if (repeats(found)) editSeries(context, found, changes as SeriesInput);
          else createSeries(context, changes as SeriesInput, found);
        },
      });
      return saved && repeats(saved) ? saved : undefined;
    },
  };
}
