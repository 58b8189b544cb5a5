/** What every view of the calendar gets from whoever shows it. */
export interface CalendarViewInputs {
  /** A moment of the day, week or month to show. */
  viewDate: Date;
  /** The user sees this page; it isn't one that is kept ready beside it. */
  isCalendarViewActive: boolean;
}
