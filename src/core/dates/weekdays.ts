// Counted from Sunday.
export const days = ['S', 'M', 'T', 'W', 'T', 'F', 'S'] as const;
export const formattedDays = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;
export const weekdayIndices = [0, 1, 2, 3, 4, 5, 6] as const;
