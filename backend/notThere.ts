/** For whatever somebody else may have deleted meanwhile. Apps know it by its code. */
export const notThere = (): Error =>
  Object.assign(new Error("It isn't there anymore."), { extensions: { code: 'NOT_FOUND' } });
