/** What a browser answers to the wish to notify. A phone has its own settings for that, and asks by itself. */
export const browserAnswer = (): NotificationPermission | 'insecure' | 'none' | undefined => undefined;
