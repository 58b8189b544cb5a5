import { Linking } from 'react-native';
import { isWebAddress } from '@/core/texts/validation';
import { Source } from '@/graphql/operations.generated';
import { canOpenApp } from '@/platform/links/canOpenApp';
import { deviceCalendarAt } from '@/platform/links/deviceCalendar';

interface OutsideEvent {
  source?: Source | null | undefined;
  eventStartDate: Date;
  externalUrl?: string | undefined;
}

const outlookApp = ({ eventStartDate }: OutsideEvent) =>
  `ms-outlook://events?view=${eventStartDate.toISOString()}`;

const APPS: Partial<Record<Source, (event: OutsideEvent) => string | undefined>> = {
  [Source.apple]: () => undefined,
  [Source.google]: () => undefined,
  [Source.exchange]: outlookApp,
  [Source.live_connect]: outlookApp,
  [Source.office365]: outlookApp,
  [Source.teamsnap]: () => 'teamsnap://schedule',
};

/** Shows an event where it comes from: in its provider's app, on its page, or in the calendar of the device. */
export async function handleLinkToExternalCalendar(event: OutsideEvent): Promise<void> {
  const appOf = event.source && APPS[event.source];
  if (!appOf) return;
  const app = appOf(event);
  const deviceCalendar = deviceCalendarAt(event.eventStartDate);
  // Somebody else has written it.
  const page = isWebAddress(event.externalUrl ?? '') ? event.externalUrl : undefined;
  const links = app ? [app, deviceCalendar, page] : [page, deviceCalendar];
  for (const link of links) {
    if (!link || !(link === page || (await canOpenApp(link)))) continue;
    Linking.openURL(link).catch(() => {});
    return;
  }
}
