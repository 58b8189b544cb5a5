import { getCalendars } from 'expo-localization';
import { isValidIANATimeZone } from './timeZones';

const FALLBACK = 'America/Toronto';

const RENAMED: Record<string, string> = {
  'US/Pacific': 'America/Los_Angeles',
  'US/Eastern': 'America/New_York',
  'US/Central': 'America/Chicago',
  'US/Mountain': 'America/Denver',
  'America/Indianapolis': 'America/New_York',
  'Australia/Canberra': 'Australia/Sydney',
  'Australia/Melbourne': 'Australia/Sydney',
};

export function usableTimeZone(reported: string | null | undefined): string {
  const name = reported ? (RENAMED[reported] ?? reported) : FALLBACK;
  return isValidIANATimeZone(name) ? name : FALLBACK;
}

export const currentTimeZone = (): string => usableTimeZone(getCalendars()[0]?.timeZone);
