/** Phones always let an app store what it needs. */
export const isForgetful = false;
