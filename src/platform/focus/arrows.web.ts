// The keyboard's helper reads these marks.
import type { HostInstance } from 'react-native';

export const holdsDays = { dataSet: { days: true } };

export const leadsAway = { dataSet: { leadsAway: true } };

export function enterDays(view: HostInstance): void {
  const chosen = (view as unknown as HTMLElement).querySelector<HTMLElement>(
    '[data-days] [aria-pressed=true]',
  );
  chosen?.focus({ preventScroll: true });
}
