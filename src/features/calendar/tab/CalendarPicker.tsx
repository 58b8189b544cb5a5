import { useReactiveVar } from '@apollo/client/react';
import { parseISO } from 'date-fns';
import { reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Calendar } from '../monthPicker/Calendar';
import { moveCalendarTo } from './moveCalendar';

export function CalendarPicker() {
  const selectedDay = useReactiveVar(reactiveSelectedDay);
  return (
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
      <Calendar
        selectedDate={parseISO(selectedDay)}
        setSelectedDate={moveCalendarTo}
        showResetCalendarButton
      />
    </SurfaceAwareContainer>
  );
}
