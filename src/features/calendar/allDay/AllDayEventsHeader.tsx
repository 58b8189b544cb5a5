import { startOfDay } from 'date-fns';
import { useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { ScrollView, StyleSheet } from 'react-native';
import { MAX_COLLAPSED_DAY_VIEW_CALENDAR_ITEMS } from '@/core/config/constants';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { useReactiveSettings } from '@/core/state/settings';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';
import { browserAnswer } from '@/platform/notifications/browserAnswer';
import type { CalendarDayBuckets } from '../items/dayBuckets';
import { useIsLowCalendar } from '../useIsLowCalendar';
import { AllDayCalendarItemWrapper } from './AllDayCalendarItemWrapper';
import { DateDisplay } from './DateDisplay';
import { MoreButton } from './MoreButton';
import { buildStripRows, collapse } from './stripRows';
import { useCalendarSuggestions } from './useCalendarSuggestions';
import { useShowWeatherForecast } from './useShowWeatherForecast';
import { useWeekViewGridSectionHeight } from './useWeekViewGridSectionHeight';

/** The others stand in the header of the calendar only. */
const isForStrip = (key: string) =>
  key === 'allow-notifications' ? browserAnswer() === 'default' : key !== 'add-family';

const SHADOW = {
  zIndex: 99,
  shadowColor: 'softBlack',
  shadowOffset: { width: 0, height: 3 },
  shadowOpacity: 0.15,
  shadowRadius: 4,
} as const;

interface AllDayEventsHeaderProps extends CalendarDayBuckets {
  viewDate: Date;
  hasShadow?: boolean;
  /** In a narrow column every point goes to the rows; its head tells the date. */
  hasHorizontalSpacing?: boolean;
  showSuggestions?: boolean;
}

function useStripRows({ viewDate, events, tasks, mealPlans, showSuggestions }: AllDayEventsHeaderProps) {
  const { showMealPlan } = useReactiveSettings('calendar');
  const { showWeatherForDate } = useShowWeatherForecast();
  const suggestions = useCalendarSuggestions();
  const canAddMeal = useCanOpen()('RecipeSearch');
  const rows = buildStripRows({
    viewDate,
    events,
    tasks,
    mealPlans,
    suggestions: showSuggestions ? suggestions.filter(isForStrip) : [],
    showsWeather: showWeatherForDate(viewDate),
    showsMealPlan: showMealPlan,
  });
  return rows.filter((row) => row?.type !== 'mealPlan' || canAddMeal || row.items.length > 0);
}

/** What belongs to the whole of a day, above its hours. */
export function AllDayEventsHeader({
  hasShadow = true,
  hasHorizontalSpacing = true,
  showSuggestions = true,
  ...day
}: AllDayEventsHeaderProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const gutter = useSurfaceAwareGutters();
  const sectionHeight = useWeekViewGridSectionHeight();
  const highest = useWindowDimensions().height / 2;
  const isLow = useIsLowWindow();
  const isShort = useIsLowCalendar();
  const most = isShort ? 3 : MAX_COLLAPSED_DAY_VIEW_CALENDAR_ITEMS;
  const rows = useStripRows({ ...day, showSuggestions });
  const { shown, more } = collapse(rows, isLow ? 2 : most, (row) => isShort && row?.type === 'suggestion');
  return (
    <Box
      flexDirection="row"
      backgroundColor="white"
      paddingTop={rows.length > 0 ? 'xxs' : 'none'}
      paddingBottom={rows.length > 0 ? 's' : 'none'}
      {...(hasShadow && SHADOW)}
    >
      {hasHorizontalSpacing && <DateDisplay viewDate={day.viewDate} />}
      <Box
        flex={1}
        flexDirection={isLow ? 'row' : 'column'}
        alignItems={isLow ? 'center' : undefined}
        paddingHorizontal={hasHorizontalSpacing ? gutter : 'none'}
      >
        <ScrollView style={{ maxHeight: highest }} contentContainerStyle={styles.rows}>
          {(isExpanded ? rows : shown).map((row, index) => (
            <AllDayCalendarItemWrapper
              key={row?.key ?? index}
              item={row}
              viewDate={startOfDay(day.viewDate)}
            />
          ))}
        </ScrollView>
        {more > 0 && (
          <MoreButton
            label={isExpanded ? 'Show less' : `Show ${more} more`}
            sectionHeight={sectionHeight}
            onPress={() => setIsExpanded(!isExpanded)}
          />
        )}
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({ rows: { rowGap: spacing.xxs } });
