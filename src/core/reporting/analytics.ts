import { randomUUID } from 'expo-crypto';
import { APP_VERSION } from '@/core/config/buildConfig';
import { ANALYTICS_URL } from '@/core/config/constants';

interface Traits {
  email?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  totalHouseholdMembers?: number;
}

let sessionId: string | undefined;
let userId: string | undefined;

/** Posts to the address that the build names; without one, nothing leaves the device. */
function post(record: object): void {
  if (!ANALYTICS_URL) return;
  const body = JSON.stringify({ ...record, sessionId, userId, appVersion: APP_VERSION, at: new Date() });
  fetch(ANALYTICS_URL, { method: 'POST', headers: { 'content-type': 'application/json' }, body }).catch(
    () => {},
  );
}

export const Analytics = {
  initialize(): void {
    sessionId = randomUUID();
  },
  track(event: string, properties?: object | number | boolean): void {
    post({ event, properties });
  },
  identify(id: string, traits: Traits): void {
    userId = id;
    post({ event: 'identify', traits });
  },
};
