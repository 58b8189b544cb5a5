/** Apple takes no app that names another store. */
export const store = { name: 'App Store', fullName: 'App Store' };
