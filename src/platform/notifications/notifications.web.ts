// A browser plans no notifications: a timer shows them while the page is open.
import { addDays, endOfDay, set } from 'date-fns';
import { browserAnswer } from './browserAnswer';
import type {
  NotificationContent,
  NotificationTrigger,
  PlannedNotification,
  PresentationHandler,
  TapListener,
} from './notifications.types';

// While a computer sleeps, its timers stand still.
const LONGEST_WAIT = 60_000;
/** Hidden pages are called once a minute. */
const LATE = 120_000;

interface Waiting extends PlannedNotification {
  due: Date;
}

let waiting: Waiting[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let present: PresentationHandler = () => false;
const tapListeners = new Set<TapListener>();

export const plannedNotifications = (): readonly PlannedNotification[] =>
  waiting.map(({ content, trigger }) => ({ content, trigger }));

// Browser tests read the planned set from the page.
Object.assign(globalThis, { plannedNotifications });

export function nextDue(trigger: NotificationTrigger, now = new Date()): Date {
  if (trigger instanceof Date) return trigger;
  if ('seconds' in trigger) return new Date(now.getTime() + trigger.seconds * 1000);
  const { hour: hours, minute: minutes, weekday } = trigger;
  const today = set(now, { hours, minutes, seconds: 0, milliseconds: 0 });
  const step = weekday === undefined ? 1 : 7;
  const next = weekday === undefined ? today : addDays(today, (weekday - 1 - now.getDay() + 7) % 7);
  return next > now ? next : addDays(next, step);
}

function ring({ body, badge, data: { path } }: NotificationContent, tag: string): void {
  if (!present({ path, badge })) return;
  try {
    const notification = new Notification('Tarvo', { body, tag });
    notification.onclick = () => {
      window.focus();
      for (const listener of tapListeners) listener({ path, badge });
    };
  } catch {
    // Browsers on phones show notifications only for installed pages.
  }
}

function show({ content, due }: Waiting): void {
  const { body, until = endOfDay(due) } = content;
  if (Math.max(until.getTime(), due.getTime()) + LATE < Date.now()) return;
  if (globalThis.Notification?.permission !== 'granted') return;
  const tag = `${body} ${due.toISOString()}`;
  // Of several tabs only the first rings: it holds the lock until the others have tried.
  navigator.locks.request(tag, { ifAvailable: true }, async (isFirst) => {
    if (!isFirst) return;
    ring(content, tag);
    await new Promise((end) => setTimeout(end, LATE));
  });
}

function showDue(): void {
  const now = new Date();
  const due = waiting.filter((notification) => notification.due <= now);
  waiting = waiting.flatMap((notification) => {
    if (notification.due > now) return notification;
    const { trigger } = notification;
    return 'repeats' in trigger ? { ...notification, due: nextDue(trigger, now) } : [];
  });
  for (const notification of due) show(notification);
  wait();
}

function wait(): void {
  clearTimeout(timer);
  if (waiting.length === 0) return;
  const next = Math.min(...waiting.map(({ due }) => due.getTime()));
  timer = setTimeout(showDue, Math.min(Math.max(next - Date.now(), 0), LONGEST_WAIT));
}

export async function scheduleNotificationAsync(
  content: NotificationContent,
  trigger: NotificationTrigger,
): Promise<void> {
  waiting.push({ content, trigger, due: nextDue(trigger) });
  wait();
}

export async function cancelAllScheduledNotificationsAsync(): Promise<void> {
  // Whoever wakes their computer plans anew at once.
  showDue();
  waiting = [];
  wait();
}

export async function setBadgeCountAsync(count: number): Promise<void> {
  await navigator.setAppBadge?.(count).catch(() => {});
}

export const hasPermission = async (): Promise<boolean> => browserAnswer() === 'granted';
export const askPermission = async (): Promise<boolean> =>
  browserAnswer() === 'default' && (await Notification.requestPermission()) === 'granted';

export const getPushToken = async (_projectId?: string): Promise<string> => '';

export async function handleNotifications(handler: PresentationHandler): Promise<void> {
  present = handler;
}

export function onNotificationTap(listener: TapListener): () => void {
  tapListeners.add(listener);
  return () => void tapListeners.delete(listener);
}
