import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { localDay } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Form } from '@/design/forms/Form';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { Icon } from '@/design/icons/Icon';
import { Accordion } from '@/design/layout/Accordion';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { CalendarRepeater } from './CalendarRepeater';
import { type RepeatPickerValues, type RepeatUnit, readRepeat, writeRepeat } from './repeatValues';

const UNITS: { label: string; frequency: RepeatUnit }[] = [
  { label: 'Day', frequency: 'days' },
  { label: 'Week', frequency: 'weeks' },
  { label: 'Month', frequency: 'months' },
  { label: 'Year', frequency: 'years' },
];

/** How an event or a to-do repeats. */
export function OccurrencePicker() {
  const {
    rruleString,
    occurringOn,
    firstDay,
    openedDay = occurringOn,
  } = useRoute<RouteProp<Routes, 'OccurrencePicker'>>().params;
  const [start] = useState(() => new Date(occurringOn));
  const running =
    firstDay && localDay(firstDay) < localDay(openedDay)
      ? { firstDay: new Date(firstDay), openedDay: new Date(openedDay) }
      : undefined;
  const form = useForm<RepeatPickerValues>({ defaultValues: readRepeat(rruleString, start, running) });
  const frequency = useWatch({ control: form.control, name: 'frequency' });
  const { ConfirmAction, showConfirmAction } = useExitDirtyForm();
  const goBack = useGoBack();

  const chooseMonthDay = useEffectEvent(() => {
    if (!form.getValues('bymonthday')) form.setValue('bymonthday', 'day', { shouldDirty: true });
  });
  useEffect(() => chooseMonthDay(), []);

  const choose = (next: RepeatUnit | undefined) => form.setValue('frequency', next, { shouldDirty: true });
  const finish = (values: RepeatPickerValues) => {
    emitEvent('selectOccurrence', { rruleString: writeRepeat(values, start, running) });
    goBack();
  };
  return (
    <Form form={form} onSubmit={finish}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        title="Repeat"
        leftButtonLabel="Back"
        saveButtonLabel="Done"
        onLeaveDirtyForm={() => showConfirmAction()}
      />
      <KeyboardScrollView>
        <SurfaceAwareContainer role="radiogroup" useTabletMaxWidth alignSelf="center" paddingTop="m">
          <FormFieldGroup>
            {!firstDay && (
              <IntervalItem
                label="Does not repeat"
                isSelected={!frequency}
                onPress={() => choose(undefined)}
              />
            )}
            {UNITS.map((unit) => {
              const isSelected = unit.frequency === frequency;
              return (
                <Accordion
                  key={unit.frequency}
                  expanded={isSelected}
                  StaticComponent={
                    <IntervalItem
                      label={unit.label}
                      isSelected={isSelected}
                      onPress={() => choose(unit.frequency)}
                    />
                  }
                  ExpandedComponent={
                    isSelected ? (
                      <CalendarRepeater
                        unit={unit.frequency}
                        start={start}
                        firstDay={firstDay ? new Date(firstDay) : start}
                      />
                    ) : undefined
                  }
                />
              );
            })}
          </FormFieldGroup>
        </SurfaceAwareContainer>
      </KeyboardScrollView>
      <ConfirmAction variant="modal" />
    </Form>
  );
}

interface IntervalItemProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

const IntervalItem = ({ label, isSelected, onPress }: IntervalItemProps) => (
  <TouchableRow
    accessibilityRole="radio"
    aria-checked={isSelected}
    alignItems="stretch"
    height={FORM_FIELD_ITEM_MIN_HEIGHT}
    paddingHorizontal="xs"
    onPress={onPress}
  >
    <Text>{label}</Text>
    {isSelected && <Icon name="Check" size={16} color="success" />}
  </TouchableRow>
);
