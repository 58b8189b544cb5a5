/** A browser has no such page; it asks, once. */
export const openNotificationSettings = async (): Promise<boolean> =>
  'Notification' in window && (await Notification.requestPermission()) !== 'denied';
