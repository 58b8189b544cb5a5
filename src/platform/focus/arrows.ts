import { AccessibilityInfo, type HostInstance } from 'react-native';

/** For what holds the days of a calendar: arrows lead from day to day and from week to week. */
export const holdsDays = {};

/** For a choice that closes its screen or opens another: arrows reach it, only a press takes it. */
export const leadsAway = {};

/** Lets keys and screen readers go on in the days inside this view. */
export const enterDays = (view: HostInstance): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
