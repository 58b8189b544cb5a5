import { useController, useFormContext } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { NotifyType } from '@/graphql/operations.generated';
import { DateTimeField } from '../fields/DateTimeField';
import { FormRow } from '../fields/FormRow';
import { OccurrenceField } from '../fields/OccurrenceField';
import type { EventFormValues, EventTimes } from '../record/eventFormValues';
import { firstDayOf, type SeriesRecord } from '../record/eventRecord';
import {
  isDated,
  moveEndDay,
  moveEndTime,
  moveStartDay,
  moveStartTime,
  setAllDay,
  startNow,
} from '../record/eventTimes';

/** When an event starts and ends, and how it repeats. */
export function EventTimeFields({ series }: { series: SeriesRecord | null | undefined }) {
  const { setValue } = useFormContext<EventFormValues>();
  const { field, fieldState } = useController<EventFormValues, 'when'>({ name: 'when' });
  const times = field.value;
  const change = (next: EventTimes) =>
    setValue('when', next, { shouldDirty: true, shouldTouch: true, shouldValidate: true });

  if (!isDated(times))
    return (
      <FormFieldGroup>
        <FormRow
          icon="Calendar"
          text="Add a start date"
          color="grey"
          onPress={() => change(startNow(times))}
        />
      </FormFieldGroup>
    );

  const { start, end, allDay, rrule } = times;
  const toggleAllDay = (isOn: boolean) => {
    change(setAllDay(times, isOn));
    setValue('notifyType', isOn ? NotifyType.hours : NotifyType.minutes, { shouldDirty: true });
    setValue('notifyAmount', isOn ? '7' : '10', { shouldDirty: true });
  };
  return (
    <FormFieldGroup>
      <DateTimeField
        label="Start"
        date={start}
        time={start}
        showTimeField={!allDay}
        onChangeDate={(day) => change(moveStartDay(times, day))}
        onChangeTime={(time) => change(moveStartTime(times, time))}
      />
      <DateTimeField
        label="End"
        date={end}
        time={end}
        showTimeField={!allDay}
        onChangeDate={(day) => change(moveEndDay(times, day))}
        onChangeTime={(time) => change(moveEndTime(times, time))}
        errorText={fieldState.error?.message}
      />
      <Box
        variant="basicRow"
        justifyContent="space-between"
        minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}
        paddingHorizontal="xs"
      >
        <Text>All day event</Text>
        <OnOffSwitch accessibilityLabel="All day event" value={allDay} onValueChange={toggleAllDay} />
      </Box>
      <OccurrenceField
        rrule={rrule}
        start={start}
        firstDay={series ? firstDayOf(series) : undefined}
        onChange={(next) => change({ ...times, rrule: next })}
      />
    </FormFieldGroup>
  );
}
