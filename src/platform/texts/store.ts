/** Where people get the app. */
export const store = { name: 'Play Store', fullName: 'Google Play store' };
