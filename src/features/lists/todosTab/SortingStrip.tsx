import { useReactiveVar } from '@apollo/client/react';
import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { reactiveOverdueAsOfDate } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';
import { useAllTodosQuery, useTodoCountsQuery } from '@/graphql/operations.generated';
import { SortItem } from './SortItem';
import { chooseSorting, isChosen, type SortingOption, sortingOptions } from './sortingOptions';
import { getOverdueCheckVariables, getTodoCountsQueryVariables } from './todosQuery';

/** How many open to-dos each pill stands for, and whether any is late. */
function useTodoCounts() {
  'use no memo'; // The variables follow the clock too.
  useToday();
  const asOf = useReactiveVar(reactiveOverdueAsOfDate);
  const settings = useReactiveSettings('todosScreen');
  const { data, previousData } = useTodoCountsQuery({
    variables: getTodoCountsQueryVariables(asOf, settings),
  });
  const counts = data ?? previousData;
  const overdue = useAllTodosQuery({ variables: getOverdueCheckVariables(settings) });
  return {
    isAnyOverdue: Boolean((overdue.data ?? overdue.previousData)?.todos?.nodes?.length),
    /** None while nobody knows. */
    countOf: ({ dateRange }: SortingOption) => (dateRange ? counts?.[dateRange]?.totalCount : 0),
  };
}

/** The pills that choose what the tab shows, and in which order. */
export function SortingStrip() {
  const settings = useReactiveSettings('todosScreen');
  const { isAnyOverdue, countOf } = useTodoCounts();
  const gutter = useSurfaceAwareGutters();
  const strip = useRef<ScrollViewInstance>(null);
  const laidOutFor = useRef<boolean>(undefined);

  const showChosen = () => {
    // The pill that tells what is late comes after the others and moves them.
    if (laidOutFor.current === isAnyOverdue) return;
    laidOutFor.current = isAnyOverdue;
    const isFarRight = ['next_seven_days', 'next_fourteen_days'].includes(settings.dateRange ?? '');
    if (isFarRight) strip.current?.scrollToEnd({ animated: true });
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="radiogroup"
      aria-label="Show"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={showChosen}
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={{
        columnGap: spacing.xs,
        paddingHorizontal: spacing[gutter],
        paddingVertical: spacing.xs,
      }}
    >
      {sortingOptions
        .filter(({ dateRange }) => isAnyOverdue || dateRange !== 'overdue')
        .map((option) => (
          <SortItem
            key={option.label}
            item={option}
            selected={isChosen(option, settings)}
            count={countOf(option)}
            onPress={() => chooseSorting(option)}
          />
        ))}
    </ScrollView>
  );
}
