/** Whether the system itself shows that something is pressed. */
export const hasPressRipple = false;
