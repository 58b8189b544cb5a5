/** Chromium's browsers on Android let people allow notifications, but no page show any. */
const isOnAndroid = () =>
  (navigator as { userAgentData?: { platform: string } }).userAgentData?.platform === 'Android';

/** Without https browsers refuse, without a question. Most of those on phones have no notifications at all. */
export function browserAnswer(): NotificationPermission | 'insecure' | 'none' | undefined {
  if (!window.isSecureContext) return 'insecure';
  return 'Notification' in window && !isOnAndroid() ? Notification.permission : 'none';
}
