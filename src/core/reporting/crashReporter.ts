// Reports errors to the service that the build names, in the form that Sentry servers accept. Without one, or
// outside production, nothing is sent.
import { randomUUID } from 'expo-crypto';
import { APP_VERSION } from '@/core/config/buildConfig';
import { isBuildType } from '@/core/config/buildType';
import { BUILD_TYPE, SENTRY_DSN } from '@/core/config/constants';
import { onUncaughtError } from '@/platform/uncaughtErrors';

interface ReportingUser {
  id: string;
  uuid?: string | null;
  device_timezone: string;
}

let user: ReportingUser | null = null;
let screen: string | undefined;

/** Lets a report say on which screen it happened. */
export const routingInstrumentation = {
  onRouteChange(routeName: string | undefined): void {
    screen = routeName;
  },
};

function endpoint(): string | undefined {
  if (!SENTRY_DSN || !isBuildType('production')) return undefined;
  const { protocol, host, pathname, username } = new URL(SENTRY_DSN);
  return `${protocol}//${host}/api${pathname}/store/?sentry_version=7&sentry_key=${username}`;
}

function report(error: unknown, tags?: object, extra?: object): string {
  const eventId = randomUUID().replaceAll('-', '');
  try {
    const url = endpoint();
    if (!url) return eventId;
    const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
    const event = {
      event_id: eventId,
      timestamp: new Date().toISOString(),
      platform: 'javascript',
      environment: BUILD_TYPE,
      release: APP_VERSION,
      transaction: screen,
      user,
      tags,
      extra: { ...extra, stack },
      exception: { values: [{ type: name, value: message }] },
    };
    fetch(url, { method: 'POST', body: JSON.stringify(event) }).catch(() => {});
  } catch {
    // A report that can't be written must not become an error of its own.
  }
  return eventId;
}

export function sendError(error: unknown, tags?: object, extra?: object): void {
  report(error, tags, extra);
}

/** Gives the report's id, for the message that the user may send to support. */
export const captureException = (error: unknown): string => report(error);

export const sendTestError = (): void => sendError(new Error('Testing Sentry android'));

/** Outside every handler: a release build on a phone ends with this. */
export function crash(): void {
  setTimeout(() => {
    throw new Error('Crash asked for on the debug screen');
  });
}

export function setUser(next: ReportingUser | null): void {
  user = next;
}

onUncaughtError(report);
