/** For whatever somebody else may have deleted meanwhile. Apps know it by its code. */
export const notThere = (message = "It isn't there anymore."): Error =>
  Object.assign(new Error(message), { extensions: { code: 'NOT_FOUND' } });

/** For one day of a series. */
export const calledOff = (): Error => notThere('This day has been called off in the meantime.');
