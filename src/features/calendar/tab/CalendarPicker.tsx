import { useReactiveVar } from '@apollo/client/react';
import { parseISO } from 'date-fns';
import { ScrollView, useWindowDimensions } from 'react-native';
import { reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Calendar } from '../monthPicker/Calendar';
import { moveCalendarTo } from './moveCalendar';

/** What stays in sight around the month: the title above it, the buttons and the tabs below. */
const AROUND = 190;

export function CalendarPicker() {
  const { height } = useWindowDimensions();
  const selectedDay = useReactiveVar(reactiveSelectedDay);
  return (
    <ScrollView style={{ maxHeight: height - AROUND }}>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
        <Calendar
          selectedDate={parseISO(selectedDay)}
          setSelectedDate={moveCalendarTo}
          showResetCalendarButton
        />
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
