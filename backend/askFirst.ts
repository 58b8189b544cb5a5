/** For what may be done once whoever wants it knows this. Apps know it by its code. */
export const askFirst = (message: string): Error =>
  Object.assign(new Error(message), { extensions: { code: 'ASK_FIRST' } });
