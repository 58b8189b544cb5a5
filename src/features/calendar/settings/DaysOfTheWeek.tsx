import { formattedDays, weekdayIndices } from '@/core/dates/weekdays';
import { useReactiveSettings } from '@/core/state/settings';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { TextButton } from '@/design/buttons/TextButton';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { FilterList } from './FilterList';
import { saveWeekViewDays, withWeekDayToggled } from './weekViewDays';

const header = <BackHeader title="Choose week days" />;

export function DaysOfTheWeek() {
  useScreenHeader(header);
  const { weekViewDays } = useReactiveSettings('calendar');
  return (
    <FilterList>
      <SurfaceAwareContainer rowGap="xxs">
        <Text fontWeight="medium">Choose which days of the week you would like to see on the calendar.</Text>
        <Text variant="microtext" color="grey">
          Please note: this only applies to Week view.
        </Text>
      </SurfaceAwareContainer>
      {formattedDays.map((name, day) => (
        <OptionToggleButton
          key={name}
          label={name}
          labelColor={weekViewDays.includes(day) ? 'primary' : 'greyDark'}
          selected={weekViewDays.includes(day)}
          onPress={() => saveWeekViewDays(withWeekDayToggled(day).sort())}
        />
      ))}
      <TextButton label="Toggle all days" onPress={() => saveWeekViewDays(weekdayIndices)} />
    </FilterList>
  );
}
