import { isSameMonth } from 'date-fns';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { FLOATING_FOOTER_HEIGHT } from '../../footerSizes';
import type { WeekBand } from './monthLayout';

interface Month {
  viewDate: Date;
  weeks: readonly WeekBand[];
  pageHeight: number;
  /** Until then its weeks have other heights. */
  isUnread: boolean;
}

/** The weeks of a busy family are high: the present month begins with the present week where that would be out of sight. */
export function useOpenAtPresent({ viewDate, weeks, pageHeight, isUnread }: Month) {
  const view = useRef<ScrollViewInstance>(null);
  const open = useEffectEvent(() => {
    const now = new Date();
    const today = getCalendarEventKeyFromDate(now);
    const week = weeks.findLast(({ key }) => key <= today);
    if (!week || !isSameMonth(viewDate, now)) return;
    const { y, height } = week.layout;
    if (y + height + FLOATING_FOOTER_HEIGHT > pageHeight) view.current?.scrollTo({ y, animated: false });
  });
  useLayoutEffect(() => {
    if (!isUnread) open();
  }, [isUnread]);
  return view;
}
