/** Without https browsers refuse, without a question. Those of an iPhone have no notifications at all. */
export function browserAnswer(): NotificationPermission | 'insecure' | 'none' | undefined {
  if (!window.isSecureContext) return 'insecure';
  return 'Notification' in window ? Notification.permission : 'none';
}
