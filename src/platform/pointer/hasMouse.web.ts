/** Whether something can be pointed at without being pressed. */
export const hasMouse = (): boolean => matchMedia('(hover: hover)').matches;
