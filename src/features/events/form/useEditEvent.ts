import { useRetryKeys } from '@/core/data/useRetryKeys';
import { Analytics } from '@/core/reporting/analytics';
import type { Press } from '@/design/forms/formMemory';
import { useGoBack } from '@/design/headers/useGoBack';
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
import { dayInOption, useSaveEvent } from './useFinishForm';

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
  const saveEvent = useSaveEvent();
  const goBack = useGoBack();

  return function editEventActions(event: EventRecord, press: Press<Values>) {
    const { id, userFamilyDuty: series } = event;
    const { values, before } = press;
    const kind = eventKindOf(event);
    const option = (title: string, save: () => Promise<unknown>, tracked: object) => ({
      title,
      onPress: () =>
        void saveEvent(press, async () => {
          await save();
          const numberOfExternalInvites = values.externalAttendees.length;
          Analytics.track('edit_event', { ...tracked, numberOfExternalInvites });
        }),
    });
    const saveItem = () =>
      press.send('event', toItemInput, (dailyPlanItemInput, context) =>
        editItem({ variables: { input: { dailyPlanItemId: id, dailyPlanItemInput } }, context }),
      );
    const single = { id, type: 'event', previousType: 'event' };
    const cancel = { title: DEFAULT_ESCAPE_TEXT };

    if (!series) {
      if (!values.when.rrule) return [option('Yes', saveItem, single), cancel];
      const repeat = async () => {
        await once('series', (idempotencyKey) => {
          const input = translateEventFormValuesToUserFamilyDutyInput(translateFormValuesToEvent(values));
          const userFamilyDutyInput = { ...input, createdFromDailyPlanItemId: id, idempotencyKey };
          return createSeries({
            variables: { input: { userFamilyDutyInput } },
            context: { before: toItemInput(before) },
          });
        });
        // It lives on as a series, and this form has nothing left to change.
        goBack();
      };
      return [
        option('Yes, only this event', saveItem, single),
        option('Yes, change to a recurring event', repeat, { ...single, type: 'event-schedule' }),
        cancel,
      ];
    }

    const saveAll = () =>
      press.send(
        'series',
        (state) => toSeriesInputs(event, series, state, before)[0],
        (changes, context) => {
          const { createdFromDailyPlanItemId } = context.input;
          const userFamilyDutyInput = { ...changes, createdFromDailyPlanItemId };
          return editSeries({
            variables: { input: { userFamilyDutyId: series.id, userFamilyDutyInput } },
            context,
          });
        },
      );
    const leaveSeries = () =>
      press.send('day', toItemInput, (changes, context) => {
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
