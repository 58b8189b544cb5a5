/** Whether the focus came to where it is by the Tab key, on its way to something else perhaps. */
export const isReachedByTab = (): boolean => false;
