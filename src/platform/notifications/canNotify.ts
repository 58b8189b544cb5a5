/** Whether notifications can be allowed at all. */
export const canNotify = (): boolean => true;
