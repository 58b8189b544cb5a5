// Days of a series that a calendar file tells of once more, because they were changed or called off.
import type { Clocks, Time } from './clocks.ts';
import type { Component } from './iCalendar.ts';

/** That day alone, or all from there on. */
export interface Change {
  which: Time;
  entry: Component;
}

export const lasts = ({ entry }: Pick<Change, 'entry'>) =>
  /^THISANDFUTURE$/i.test(entry.first('RECURRENCE-ID')?.params.RANGE ?? '');

export const isCancelled = (entry: Component) => /^cancelled$/i.test(entry.text('STATUS'));

function whichOf(entry: Component, clocks: Clocks): Time | undefined {
  const property = entry.first('RECURRENCE-ID');
  return property && clocks.read(property);
}

const versionOf = (entry: Component) => Number(entry.text('SEQUENCE')) || 0;
const changedOn = (entry: Component) => entry.text('LAST-MODIFIED') || entry.text('DTSTAMP');

function isNewer(entry: Component, other: Component): boolean {
  const versions = versionOf(entry) - versionOf(other);
  return versions > 0 || (versions === 0 && changedOn(entry) >= changedOn(other));
}

/** Some files also keep what a day was before it was changed once more. */
export function withoutOutdated(entries: readonly Component[], clocks: Clocks): Component[] {
  const newest = new Map<unknown, Component>();
  for (const entry of entries) {
    const which = whichOf(entry, clocks);
    const key = which ? [entry.text('UID'), which.at, lasts({ entry })].join('\n') : entry;
    const other = newest.get(key);
    if (!other || isNewer(entry, other)) newest.set(key, entry);
  }
  return [...newest.values()];
}

/** In the order of their days. */
export function changesByEvent(entries: readonly Component[], clocks: Clocks): Map<string, Change[]> {
  const changes = entries.flatMap((entry) => {
    const which = whichOf(entry, clocks);
    return which ? { which, entry } : [];
  });
  changes.sort((one, other) => one.which.at - other.which.at);
  return Map.groupBy(changes, ({ entry }) => entry.text('UID'));
}
