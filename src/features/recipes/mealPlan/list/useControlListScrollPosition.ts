import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { MEAL_PLAN_LIST_HEADER_HEIGHT } from '@/core/config/constants';
import { useScroller } from '@/design/dragLists/useScroller';
import type { MealPlanRow } from './mealPlanRows';
import { calculateScrollPositions, getCurrentMonthByOffset } from './scrollPositions';

/** Scrolls a plan to a day, and tells which month stands at its top. */
export function useControlListScrollPosition(rows: readonly MealPlanRow[], firstDay: string | undefined) {
  const scroller = useScroller();
  const positions = calculateScrollPositions(rows);
  const [stickyHeaderVisible, setStickyHeaderVisible] = useState(true);
  const [scrolledMonth, setScrolledMonth] = useState<string>();

  /** Tells whether the day is there. */
  const scrollToDate = (day: string): boolean => {
    const top = positions.days.get(day);
    if (top === undefined) return false;
    scroller.view.current?.scrollTo({ y: top - MEAL_PLAN_LIST_HEADER_HEIGHT, animated: true });
    return true;
  };

  // A list that begins with another day shows it.
  const shownFirst = useRef(firstDay);
  const showFirstDay = useEffectEvent((day: string) => {
    if (shownFirst.current && shownFirst.current !== day) scrollToDate(day);
    shownFirst.current = day;
  });
  useEffect(() => {
    if (firstDay) showFirstDay(firstDay);
  }, [firstDay]);

  const onScrollForStickyHeader = (y: number) => {
    const top = Math.floor(y);
    setStickyHeaderVisible(top > 0);
    setScrolledMonth(getCurrentMonthByOffset(positions, top));
  };
  const isKnown = scrolledMonth !== undefined && positions.months.has(scrolledMonth);
  return {
    scroller,
    positions,
    scrollToDate,
    onScrollForStickyHeader,
    stickyHeaderDate: isKnown ? scrolledMonth : getCurrentMonthByOffset(positions, 0),
    stickyHeaderVisible,
  };
}
