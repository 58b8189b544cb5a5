const APPLE_EPOCH = Date.UTC(2001, 0, 1);

/** Counted in seconds, from another year than elsewhere. */
export const deviceCalendarAt = (moment: Date): string =>
  `calshow:${(moment.getTime() - APPLE_EPOCH) / 1000}`;
