export interface NotificationContent {
  body: string;
  sound: 'default';
  badge?: number;
  /** Where a tap leads: a path of the app's links. */
  data: { path: string };
  /** The moment from which on nobody needs it any more. */
  until?: Date;
}

interface ClockTime {
  hour: number;
  minute: number;
  repeats: true;
  /** Once a week: 1 is Sunday. Without it, every day. */
  weekday?: number;
}

export type NotificationTrigger = Date | ClockTime | { seconds: number };

export interface PlannedNotification {
  content: NotificationContent;
  trigger: NotificationTrigger;
}

export interface ReceivedNotification {
  path: string;
  badge?: number;
}

/** Whether to show what arrives while the app is open. */
export type PresentationHandler = (notification: ReceivedNotification) => boolean;
export type TapListener = (notification: ReceivedNotification) => void;
