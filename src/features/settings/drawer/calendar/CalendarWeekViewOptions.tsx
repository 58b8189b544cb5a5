import { formattedDays } from '@/core/dates/weekdays';
import { useReactiveSettings } from '@/core/state/settings';
import { SettingButton } from '@/design/buttons/SettingButton';
import { CheckBox } from '@/design/forms/CheckBox';
import { saveWeekViewDays, withWeekDayToggled } from '@/features/calendar/settings/weekViewDays';
import { SectionLabel } from '../SectionLabel';
import { WeekViewLayoutButton } from './WeekViewLayoutButton';

export const CalendarWeekViewOptions = ({ onPressCloseDrawer }: { onPressCloseDrawer: () => void }) => (
  <>
    <SectionLabel label="Week view options" />
    <WeekViewLayoutButton onPressCloseDrawer={onPressCloseDrawer} />
    <WeekDaySelector />
  </>
);

function WeekDaySelector() {
  const { weekViewDays } = useReactiveSettings('calendar');
  return formattedDays.map((name, day) => {
    const isShown = weekViewDays.includes(day);
    return (
      <SettingButton
        key={name}
        label={`Show ${name}`}
        accessibilityRole="checkbox"
        aria-checked={isShown}
        DescriptionComponent={
          <CheckBox selected={isShown} size={18} color="greyDarkest" selectedColor="ctaPrimaryButton" />
        }
        onPress={() => saveWeekViewDays(withWeekDayToggled(day))}
      />
    );
  });
}
