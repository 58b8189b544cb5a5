import { changedFields } from '@/core/data/changedFields';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { Analytics } from '@/core/reporting/analytics';
import type { IsCurrent } from '@/design/forms/Form';
import { DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import {
  useCreateDailyPlanItemMutation,
  useCreateUserFamilyDutyMutation,
  useEditDailyPlanItemMutation,
  useEditUserFamilyDutyMutation,
} from '@/graphql/operations.generated';
import type { EventFormValues } from '../record/eventFormValues';
import {
  translateEventFormOuputToDailyPlanItemInput,
  translateEventFormValuesToUserFamilyDutyInput,
  translateFormValuesToEvent,
} from '../record/eventInputs';
import { type EventRecord, eventKindOf } from '../record/eventRecord';
import { toSeriesChange } from '../record/seriesChange';
import { dayInOption, useFinishForm } from './useFinishForm';

type Values = EventFormValues;

const toItemInput = (values: Values) =>
  translateEventFormOuputToDailyPlanItemInput(translateFormValuesToEvent(values));

export const editEventPrompt = 'Would you like to save edits made to this event?';

/** The ways in which the changes to an event can be saved. */
export function useEditEvent() {
  const [createItem] = useCreateDailyPlanItemMutation();
  const [editItem] = useEditDailyPlanItemMutation();
  const [createSeries] = useCreateUserFamilyDutyMutation();
  const [editSeries] = useEditUserFamilyDutyMutation();
  const once = useRetryKeys();
  const finish = useFinishForm();

  return function editEventActions(event: EventRecord, values: Values, before: Values, isCurrent: IsCurrent) {
    const { id, userFamilyDuty: series } = event;
    const kind = eventKindOf(event);
    const option = (title: string, save: () => Promise<unknown>, tracked: object, mayClose = isCurrent) => ({
      title,
      onPress: () =>
        void finish(async () => {
          await save();
          const numberOfExternalInvites = values.externalAttendees.length;
          Analytics.track('edit_event', { ...tracked, numberOfExternalInvites });
        }, mayClose),
    });
    const inputBefore = toItemInput(before);
    const changes = changedFields(toItemInput(values), inputBefore);
    const saveItem = () =>
      once('event', (idempotencyKey) => {
        const dailyPlanItemInput = { ...changes, idempotencyKey };
        return editItem({
          variables: { input: { dailyPlanItemId: id, dailyPlanItemInput } },
          context: { before: inputBefore },
        });
      });
    const single = { id, type: 'event', previousType: 'event' };
    const cancel = { title: DEFAULT_ESCAPE_TEXT };

    if (!series) {
      if (!values.when.rrule) return [option('Yes', saveItem, single), cancel];
      const repeat = () =>
        once('series', (idempotencyKey) => {
          const input = translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(values));
          const userFamilyDutyInput = { ...input, createdFromDailyPlanItemId: id, idempotencyKey };
          return createSeries({ variables: { input: { userFamilyDutyInput } } });
        });
      return [
        option('Yes, only this event', saveItem, single),
        // It lives on as a series, and this form has nothing left to change.
        option('Yes, change to a recurring event', repeat, { ...single, type: 'event-schedule' }, () => true),
        cancel,
      ];
    }

    const saveAll = () =>
      once('series', (idempotencyKey) => {
        const userFamilyDutyInput = { ...toSeriesChange(event, series, values, before), idempotencyKey };
        return editSeries({ variables: { input: { userFamilyDutyId: series.id, userFamilyDutyInput } } });
      });
    const leaveSeries = () =>
      once('day', (idempotencyKey) => {
        const exdateInstanceStart = event.startDate ?? event.occurringOn;
        const origin = { userFamilyDutyId: series.id, exdateInstanceStart, idempotencyKey };
        return createItem({ variables: { input: { dailyPlanItemInput: { ...changes, ...origin } } } });
      });
    const recurring = { id: series.id, previousType: 'event-schedule' };
    return [
      option('Edit all instances of this recurring event', saveAll, {
        ...recurring,
        type: 'event-schedule',
        allInstances: true,
      }),
      option(
        `Only edit recurring event on ${dayInOption(before.when.start)}`,
        kind === 'item' ? saveItem : leaveSeries,
        { ...recurring, type: 'event', allInstances: false },
      ),
      cancel,
    ];
  };
}
