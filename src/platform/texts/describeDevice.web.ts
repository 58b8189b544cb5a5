/** What a browser tells of itself says more than a guess of model and system. */
export const describeDevice = (): string => `Device: ${navigator.userAgent}`;
