/** Opens the calendar of the device at a moment. */
export const deviceCalendarAt = (moment: Date): string =>
  `content://com.android.calendar/time/${moment.getTime()}`;
