import { addDays, isSameMonth } from 'date-fns';
import { memo } from 'react';
import { isDayIncluded } from '@/core/dates/calendarKeys';
import { getWeekKeysFromViewDate } from '@/core/dates/calendarLabels';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { weekdayIndices } from '@/core/dates/weekdays';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { Box } from '@/design/primitives/Box';
import { holdsDays } from '@/platform/focus/arrows';
import { DayOfTheWeek } from './DayOfTheWeek';
import { DaysOfTheWeekHeader } from './DaysOfTheWeekHeader';

interface GridProps {
  viewDate: Date;
  selectedDates: readonly Date[];
  showDaysOfWeek: boolean;
  /** Has to stay the same function. */
  onPressDay: (date: Date, pressed: boolean) => void;
}

function MonthGrid({ viewDate, selectedDates, showDaysOfWeek, onPressDay }: GridProps) {
  const { weekStartsOn } = useReactiveSettings('calendar');
  const today = startOfLocalDay(useToday());
  return (
    <Box backgroundColor="white" {...holdsDays}>
      {showDaysOfWeek ? <DaysOfTheWeekHeader /> : null}
      {getWeekKeysFromViewDate(viewDate, weekStartsOn).map((week) => (
        <Box key={week} variant="basicRow" justifyContent="space-between">
          {weekdayIndices.map((index) => {
            const day = addDays(startOfLocalDay(week), index);
            return (
              <DayOfTheWeek
                key={index}
                date={day}
                isToday={isDayIncluded(today, day)}
                selected={isDayIncluded(selectedDates, day)}
                subdued={!isSameMonth(day, viewDate)}
                setSelectedDay={onPressDay}
              />
            );
          })}
        </Box>
      ))}
    </Box>
  );
}

/** Its dates are made anew each time the picker is drawn. */
export const Grid = memo(MonthGrid, (last, next) => JSON.stringify(last) === JSON.stringify(next));
