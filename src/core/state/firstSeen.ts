import { Analytics } from '@/core/reporting/analytics';
import { getItem, setItem } from './storage';

const KEY = 'app/installed';

export const userFirstSeenAt = (): Promise<string | null> => getItem(KEY, false);

export async function setUserSeenAt(date = new Date()): Promise<string> {
  const text = date.toISOString();
  await setItem(KEY, text, false);
  return text;
}

export function trackUserSeenAt(): string {
  const now = new Date();
  setUserSeenAt(now).catch(() => {});
  Analytics.track('app_installed', { date: now.toISOString() });
  return now.toISOString();
}

/** Counts an install once: on the first visit of the welcome screen. */
export async function trackNewUser(): Promise<string | undefined> {
  return (await userFirstSeenAt()) ? undefined : trackUserSeenAt();
}
