import { useRetryKeys } from '@/core/data/useRetryKeys';
import { useSaveChanges } from '@/core/data/useSaveChanges';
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
import { toSeriesInputs } from '../record/seriesChange';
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
  const saveChanges = useSaveChanges();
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
    const inputs = [toItemInput(values), toItemInput(before)] as const;
    const saveItem = () =>
      saveChanges('event', ...inputs, (dailyPlanItemInput, context) =>
        editItem({ variables: { input: { dailyPlanItemId: id, dailyPlanItemInput } }, context }),
      );
    const single = { id, type: 'event', previousType: 'event' };
    const cancel = { title: DEFAULT_ESCAPE_TEXT };

    if (!series) {
      if (!values.when.rrule) return [option('Yes', saveItem, single), cancel];
      const repeat = () =>
        once('series', (idempotencyKey) => {
          const input = translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(values));
          const userFamilyDutyInput = { ...input, createdFromDailyPlanItemId: id, idempotencyKey };
          return createSeries({
            variables: { input: { userFamilyDutyInput } },
            context: { before: inputs[1] },
          });
        });
      return [
        option('Yes, only this event', saveItem, single),
        // It lives on as a series, and this form has nothing left to change.
        option('Yes, change to a recurring event', repeat, { ...single, type: 'event-schedule' }, () => true),
        cancel,
      ];
    }

    const saveAll = () =>
      saveChanges(
        'series',
        ...toSeriesInputs(event, series, values, before),
        (userFamilyDutyInput, context) =>
          editSeries({
            variables: { input: { userFamilyDutyId: series.id, userFamilyDutyInput } },
            context,
          }),
      );
    const leaveSeries = () =>
      saveChanges('day', ...inputs, (changes, context) => {
        const exdateInstanceStart = event.startDate ?? event.occurringOn;
        const dailyPlanItemInput = { ...changes, userFamilyDutyId: series.id, exdateInstanceStart };
        return createItem({ variables: { input: { dailyPlanItemInput } }, context });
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
