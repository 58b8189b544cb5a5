import { deleteHere } from '@/core/data/deleteHere';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { ruleOnDay } from '@/core/dates/otherClock';
import { getRRuleForEvent } from '@/core/dates/seriesRule';
import { Analytics } from '@/core/reporting/analytics';
import { DEFAULT_ESCAPE_TEXT, formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import {
  useDestroyDailyPlanItemMutation,
  useDestroyUserFamilyDutyMutation,
  useEditUserFamilyDutyMutation,
  useExcludeEventMutation,
} from '@/graphql/operations.generated';
import { type EventRecord, eventKindOf, type SeriesRecord } from '../record/eventRecord';
import { endBefore } from '../repeat/endBefore';
import { dayInOption, useFinishForm } from './useFinishForm';

const startOf = ({ startDate, occurringOn }: EventRecord): Date =>
  startDate ? startOfLocalDay(startDate) : new Date(occurringOn ?? Date.now());

const happens = ({ originalOccurringOn, exdates, originalStartDate }: SeriesRecord, rrule: string): boolean =>
  getRRuleForEvent(originalOccurringOn ?? '', rrule, exdates, originalStartDate).after(new Date(0)) !== null;

const copy = formatDestructiveActionCopy('delete this event');
export const deleteEventSubtitle = copy.subtitle;

/** How much of an event can be deleted. */
export function useDeleteEvent() {
  const [destroyItem] = useDestroyDailyPlanItemMutation();
  const [destroySeries] = useDestroyUserFamilyDutyMutation();
  const [editSeries] = useEditUserFamilyDutyMutation();
  const [excludeEvent] = useExcludeEventMutation();
  const finish = useFinishForm();

  return function deleteEventActions(event: EventRecord) {
    const { id, userFamilyDuty: series } = event;
    const option = (title: string, destroy: () => Promise<unknown>, tracked: object) => ({
      title,
      color: 'red' as const,
      onPress: () =>
        void finish(async () => {
          await destroy();
          const numberOfExternalInvites = event.externalAttendees?.length ?? 0;
          Analytics.track('delete_event', { ...tracked, numberOfExternalInvites });
        }),
    });
    const cancel = { title: DEFAULT_ESCAPE_TEXT };
    const deleteItem = () =>
      deleteHere(id, () => destroyItem({ variables: { input: { dailyPlanItemId: id } } }));
    if (!series) return [option(copy.confirmText, deleteItem, { id, type: 'event' }), cancel];

    const start = startOf(event);
    const userFamilyDutyId = series.id;
    const tracked = (allInstances: boolean) => ({ id: series.id, type: 'event-schedule', allInstances });
    const deleteSeries = () =>
      deleteHere(series.id, () => destroySeries({ variables: { input: { userFamilyDutyId } } }));
    if (eventKindOf(event) === 'instance') {
      const dateTime = event.startDate ?? start.toISOString();
      const exclude = () => excludeEvent({ variables: { input: { userFamilyDutyId, dateTime } } });
      return [
        option('Delete all instances of this recurring event', deleteSeries, tracked(true)),
        option(`Only delete recurring event on ${dayInOption(start)}`, exclude, tracked(false)),
        cancel,
      ];
    }

    // What is over stays as it was.
    const endSeries = () => {
      const rrule = endBefore(ruleOnDay(series.rrule ?? '', start), start);
      if (!happens(series, rrule)) return deleteSeries();
      const userFamilyDutyInput = { rrule, createdFromDailyPlanItemId: id };
      return editSeries({ variables: { input: { userFamilyDutyId, userFamilyDutyInput } } });
    };
    return [
      option('Only today', deleteItem, tracked(false)),
      option(
        'Today and everyday moving forward',
        async () => {
          await endSeries();
          await deleteItem();
        },
        tracked(true),
      ),
      cancel,
    ];
  };
}
