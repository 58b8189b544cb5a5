import { isDayView } from '@/core/dates/calendarViews';
import { days, weekdayIndices } from '@/core/dates/weekdays';
import { useReactiveSettings } from '@/core/state/settings';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { AllDayCalendarItemWrapper } from '../allDay/AllDayCalendarItemWrapper';
import { useCalendarSuggestions } from '../allDay/useCalendarSuggestions';

/** What the header holds for some views below its title. */
export function CollapsedHeaderComponent({ calendarView }: { calendarView: string }) {
  if (isDayView(calendarView)) return null;
  return (
    <>
      <StaticContentHeader />
      {calendarView === 'month' ? <MonthViewHeader /> : null}
    </>
  );
}

/** The suggestions, which other views have in the strip of their day. */
function StaticContentHeader() {
  return (
    <SurfaceAwareContainer rowGap="xxs">
      {useCalendarSuggestions().map((key) => (
        <AllDayCalendarItemWrapper key={key} item={{ type: 'suggestion', key }} viewDate={new Date()} />
      ))}
    </SurfaceAwareContainer>
  );
}

/** A letter over each column of the month. */
function MonthViewHeader() {
  const { weekStartsOn } = useReactiveSettings('calendar');
  return (
    <BoxShadow innerOffset={[0, 1]} outerOffset={[0, 3]} distance={3}>
      <Box flexDirection="row" backgroundColor="white" paddingTop="xxs" paddingBottom="s" aria-hidden>
        {weekdayIndices.map((column) => {
          const weekday = (column + weekStartsOn) % 7;
          return (
            <Box key={weekday} flex={1} alignItems="center">
              <Text variant="microtext" fontWeight="medium">
                {days[weekday]}
              </Text>
            </Box>
          );
        })}
      </Box>
    </BoxShadow>
  );
}
