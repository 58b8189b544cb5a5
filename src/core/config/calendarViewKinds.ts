interface ViewKind {
  label: string;
  icon: string;
  /** The days on screen at a time. */
  span: 'day' | 'week' | 'weekends' | 'month';
  /** Whether one swipes to the next. */
  hasPages: boolean;
}

/** In the order in which they are offered. */
export const CALENDAR_VIEWS = {
  timeline: { label: 'Timeline', icon: 'CalendarTimelineView', span: 'day', hasPages: false },
  schedule: { label: 'Schedule', icon: 'CalendarScheduleView', span: 'day', hasPages: true },
  'split-schedule': {
    label: 'Schedule (Side-by-side)',
    icon: 'CalendarSplitScheduleView',
    span: 'day',
    hasPages: false,
  },
  day: { label: 'Day', icon: 'CalendarDayView', span: 'day', hasPages: true },
  'side-by-side-day': {
    label: 'Day (Side-by-side)',
    icon: 'CalendarDayView',
    span: 'day',
    hasPages: false,
  },
  week: { label: 'Week', icon: 'CalendarWeekView', span: 'week', hasPages: false },
  weekends: { label: 'Weekends', icon: 'CalendarWeekendsView', span: 'weekends', hasPages: false },
  month: { label: 'Month', icon: 'CalendarMonthView', span: 'month', hasPages: true },
} as const satisfies Record<string, ViewKind>;

export type CalendarViewName = keyof typeof CALENDAR_VIEWS;

export const calendarViews = Object.keys(CALENDAR_VIEWS) as CalendarViewName[];

export const isCalendarView = (name: string | undefined): name is CalendarViewName =>
  name !== undefined && Object.hasOwn(CALENDAR_VIEWS, name);

/** Nothing for a name that an earlier version stored, such as "board". */
export const calendarViewOf = (name: string): ViewKind | undefined =>
  isCalendarView(name) ? CALENDAR_VIEWS[name] : undefined;
