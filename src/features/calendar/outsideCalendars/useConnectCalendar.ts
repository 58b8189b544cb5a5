import { type NavigationProp, useNavigation } from '@react-navigation/native';
import {
  CRONOFY_CAL_AUTHENTICATED_URI,
  GOOGLE_CAL_AUTHENTICATED_URI,
  TEAMSNAP_CAL_AUTHENTICATED_URI,
} from '@/core/config/constants';
import { useGetAuthenticatedWebviewUrl } from '@/core/data/useGetAuthenticatedWebviewUrl';
import type { Routes } from '@/core/navigation/routes';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { Source } from '@/graphql/operations.generated';
import { openAuthenticatedWebBrowser } from './openAuthenticatedWebBrowser';

/** The page above the app takes this long to close. */
const CLOSING_MS = 500;

function pageOf(source: Source, token: string): string {
  if (source === Source.google) return GOOGLE_CAL_AUTHENTICATED_URI(token);
  if (source === Source.teamsnap) return TEAMSNAP_CAL_AUTHENTICATED_URI(token);
  return CRONOFY_CAL_AUTHENTICATED_URI(token, source);
}

/** Connects calendars of a provider, or changes which of them are connected. */
export function useConnectCalendar() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const getUrl = useGetAuthenticatedWebviewUrl();
  const goBack = useGoBack();

  // Whoever has gone on to another screen meanwhile stays there.
  const goOn = (open: () => void) =>
    setTimeout(() => {
      if (navigation.isFocused()) open();
    }, CLOSING_MS);
  const showCalendars = () => goOn(() => navigation.navigate('Calendars', undefined, { pop: true }));

  const openConnectCalendar = (source: Source) =>
    openAuthenticatedWebBrowser({
      address: getUrl((token) => pageOf(source, token)),
      onConnect: (providerName) =>
        goOn(() => {
          if (reactiveCurrentUser()?.onboarded === false) goBack();
          else navigation.navigate('CalendarDetails', { providerName });
        }),
      onModify: showCalendars,
      onDisconnect: showCalendars,
    });
  return { openConnectCalendar };
}
