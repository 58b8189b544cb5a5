import { useReactiveVar } from '@apollo/client/react';
import { parseISO } from 'date-fns';
import { useEffect, useRef } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { type HostInstance, ScrollView, View } from 'react-native';
import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { spacing } from '@/design/theme/tokens';
import { enterDays } from '@/platform/focus/arrows';
import { Calendar } from '../monthPicker/Calendar';
import { moveCalendarTo } from '../moveCalendar';

/** What stays in sight around the month: the title above it, the buttons and the tabs below. */
const AROUND = { upright: 260, sideways: 190 };
/** Narrower windows have no room beside the days. */
const LEAST_WIDTH_FOR_GUTTERS = 7 * CALENDAR_DAY_SIZE + 2 * spacing.m;

export function CalendarPicker() {
  const { width, height } = useWindowDimensions();
  const selectedDay = useReactiveVar(reactiveSelectedDay);
  const view = useRef<HostInstance>(null);
  useEffect(() => {
    if (view.current) enterDays(view.current);
  }, []);
  return (
    <ScrollView style={{ maxHeight: height - (width < height ? AROUND.upright : AROUND.sideways) }}>
      <SurfaceAwareContainer
        useTabletMaxWidth
        alignSelf="center"
        {...(width < LEAST_WIDTH_FOR_GUTTERS && { paddingHorizontal: 'xxs' })}
      >
        <View ref={view}>
          <Calendar
            selectedDate={parseISO(selectedDay)}
            setSelectedDate={moveCalendarTo}
            showResetCalendarButton
          />
        </View>
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
