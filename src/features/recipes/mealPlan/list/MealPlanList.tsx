import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT, DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext, reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import { ScrollFrame } from '@/design/dragLists/ScrollFrame';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';
import { canPullToRefresh } from '@/platform/pointer/pullToRefresh';
import { DayViewCalendar } from '../daySheet/DayViewCalendar';
import { LaterDays } from './LaterDays';
import type { MealPlanRow } from './mealPlanRows';
import { DayHeading } from './rows/DayHeading';
import { EmptyDayItem } from './rows/EmptyDayItem';
import { EndOfListHeader } from './rows/EndOfListHeader';
import { MealPlanItem } from './rows/MealPlanItem';
import { MonthHeading } from './rows/MonthHeading';
import { StickyDateHeader } from './StickyDateHeader';
import { rowsWithin } from './scrollPositions';
import { useCalendarDatePicker } from './useCalendarDatePicker';
import { useControlListScrollPosition } from './useControlListScrollPosition';
import type { useMealPlanList } from './useMealPlanList';

interface MealPlanListProps {
  days: ReturnType<typeof useMealPlanList>;
  selectionModeEnabled: boolean;
  /** In the order in which they were chosen. */
  selectedMealPlanItemIds: readonly string[];
  onSelect: (meal: MealPlanItemDataFragment) => void;
}

const keyOf = (row: MealPlanRow) =>
  row.__typename === 'ListItem' ? row.id : `${row.__typename} ${row.date}`;

/** The meals day by day, from today or any other day on. */
export function MealPlanList({
  days,
  selectionModeEnabled,
  selectedMealPlanItemIds: selectedIds,
  onSelect,
}: MealPlanListProps) {
  const { navigate } = useNavigation();
  const { listId, externalChatId = '' } = useRoute<RouteProp<Routes, 'MealPlan'>>().params;
  const { listItems, loadedRange, fetchMore, resetDateRange, refreshing, onRefresh } = days;
  const firstDay = loadedRange?.startDate;
  const { scroller, positions, scrollToDate, ...stickyHeader } = useControlListScrollPosition(
    listItems,
    firstDay,
  );
  const [DatePicker, pickDate] = useCalendarDatePicker();
  const { discussion } = useDiscussionByExternalChatId();
  const { bottom } = usePlatformInsets();

  const addMeal = (day: string) => {
    const date = startOfLocalDay(day);
    reactiveSelectedMealPlanDate(date);
    reactiveRecipeFlowContext({
      variant: 'addToMealPlan',
      mealCategoryType: 'dinner',
      mealPlanListId: listId,
    });
    navigate('RecipeSearch', {
      screen: 'AddToMealPlan',
      params: { listId, externalChatId, date: date.toISOString() },
    });
  };
  const restartAt = (day: string) => {
    if (day === firstDay) scrollToDate(day);
    else resetDateRange(day);
  };
  const scrollToToday = () => {
    const today = localDay(new Date());
    if (!scrollToDate(today)) restartAt(today);
  };

  const renderRow = (row: MealPlanRow) => {
    if (row.__typename === 'MealPlanListMonth') return <MonthHeading key={keyOf(row)} label={row.name} />;
    if (row.__typename === 'MealPlanListEmptyItem') return <EmptyDayItem key={keyOf(row)} />;
    if (row.__typename === 'MealPlanListDay')
      return (
        <DayHeading
          key={keyOf(row)}
          date={row.date}
          selectionModeEnabled={selectionModeEnabled}
          onPressAdd={addMeal}
        />
      );
    return (
      <MealPlanItem
        key={keyOf(row)}
        item={row}
        background={discussion?.background}
        selectionModeEnabled={selectionModeEnabled}
        isSelected={selectedIds.includes(row.id)}
        onSelect={onSelect}
      />
    );
  };
  return (
    <Box flex={1} overflow="hidden">
      <ScrollFrame
        scroller={scroller}
        count={listItems.length}
        bodyHeight={positions.height}
        ListHeaderComponent={<EndOfListHeader onPress={pickDate} />}
        contentContainerStyle={{ paddingBottom: bottom + DASHBOARD_BOTTOM_TAB_BAR_HEIGHT }}
        onScrolled={stickyHeader.onScrollForStickyHeader}
        onEndReached={fetchMore}
        onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
        refreshing={refreshing}
        onRefresh={canPullToRefresh ? onRefresh : undefined}
      >
        {(range) => {
          const { rows, heightAbove } = rowsWithin(listItems, range);
          return (
            <>
              <View style={{ height: heightAbove }} />
              {rows.map(renderRow)}
            </>
          );
        }}
      </ScrollFrame>
      {refreshing && !canPullToRefresh && (
        <ActivityIndicator size="large" pointerEvents="none" style={StyleSheet.absoluteFill} />
      )}
      {days.laterRanges.map((range) => (
        <LaterDays key={range.startDate} listId={listId} range={range} onRead={days.showLater} />
      ))}
      <StickyDateHeader
        visible={stickyHeader.stickyHeaderVisible && !selectionModeEnabled}
        date={stickyHeader.stickyHeaderDate ?? localDay(new Date())}
        onPressCalendar={pickDate}
        onPressToday={scrollToToday}
      />
      <DatePicker
        selected={startOfLocalDay(firstDay ?? localDay(new Date()))}
        onPress={(day) => restartAt(localDay(day))}
      />
      <DayViewCalendar />
    </Box>
  );
}
