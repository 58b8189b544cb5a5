export const hasPressRipple = true;
