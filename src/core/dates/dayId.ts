/**
 * Names a day of a series, for app and backend. It stays when the series moves to another time, and goes along to
 * another day.
 */
export const dayId = (series: { id: string }, day: string): string => `${series.id}~${day}`;
