import { formattedDays } from '@/core/dates/weekdays';
import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { SectionLabel } from '../SectionLabel';
import { WeekViewLayoutButton } from './WeekViewLayoutButton';

const SWITCHES = [
  ['showWeather', 'Show weather'],
  ['showTasks', 'Show tasks'],
  ['showMealPlan', 'Show meal plan'],
  ['softEventColors', 'Soft event colors'],
] as const;

export function CalendarPreferences() {
  const calendar = useReactiveSettings('calendar');
  return (
    <>
      <SectionLabel label="Calendar preferences" />
      <WeekViewLayoutButton />
      <StartWeekOnButton />
      {SWITCHES.map(([field, label]) => (
        <OptionToggleButton
          key={field}
          label={label}
          selected={calendar[field]}
          onPress={() => saveSettingsFields('calendar', { [field]: !getSettingsValue('calendar')[field] })}
        />
      ))}
    </>
  );
}

function StartWeekOnButton() {
  const { weekStartsOn } = useReactiveSettings('calendar');
  const [confirmAction] = useConfirmAction();
  return (
    <SettingButton
      label="Start week on"
      description={formattedDays[weekStartsOn]}
      descriptionColor="ctaPrimaryText"
      onPress={() =>
        confirmAction(
          { title: 'Start week on', options: formattedDays },
          formattedDays.map((_, day) => () => {
            saveSettingsFields('calendar', { weekStartsOn: day as typeof weekStartsOn });
          }),
        )
      }
    />
  );
}
