/** What the clock on the wall has counted since midnight, also on the days on which it is changed. */
export const wallMinutes = (date: Date): number =>
  date.getHours() * 60 + date.getMinutes() + date.getSeconds() / 60;
