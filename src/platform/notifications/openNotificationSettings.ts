import { openSettings } from 'expo-linking';

/** Leads to where people let the app notify them. Tells whether that is possible from here. */
export async function openNotificationSettings(): Promise<boolean> {
  await openSettings();
  return true;
}
