import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { type AuthenticatedUserInfoFragment, Source } from '@/graphql/operations.generated';
import { FilterList } from '../../settings/FilterList';
import { calendarIntegrationByProviderName } from '../providers';
import { useConnectCalendar } from '../useConnectCalendar';
import { ConnectedAccount, ConnectOffer } from './ConnectedAccount';
import { UserSelect } from './UserSelect';

function accountOf(user: AuthenticatedUserInfoFragment | undefined, providerName: Source) {
  if (providerName !== Source.google)
    return user?.externalCalendarAccounts?.find((account) => account.providerName === providerName);
  const google = user?.latestGoogleAccount;
  return google ? { ...google, name: google.email } : undefined;
}

/** The calendars that come from one provider: whether they are shown, and who else sees them. */
export function CalendarDetails() {
  const { providerName } = useRoute<RouteProp<Routes, 'CalendarDetails'>>().params;
  const integration = calendarIntegrationByProviderName[providerName];
  useScreenHeader(<CalendarDetailsHeader providerName={providerName} />);
  const { currentUser } = useCurrentUser();
  const { excludedCalendars } = useReactiveSettings('calendar');
  const { openConnectCalendar } = useConnectCalendar();
  const isShown = !excludedCalendars[providerName]?.length;
  const account = accountOf(currentUser, providerName);
  if (!currentUser || !integration) return <ActivityIndicatorScreen />;

  const connect = () => openConnectCalendar(providerName);
  if (!account) return <ConnectOffer integration={integration} onPress={connect} />;
  const toggle = () =>
    saveSettingsFields('calendar', {
      excludedCalendars: { ...excludedCalendars, [providerName]: isShown ? ['excluded'] : [] },
    });
  return (
    <FilterList>
      <OptionToggleButton label="Show synced calendar events" selected={isShown} onPress={toggle} />
      <ConnectedAccount integration={integration} accountName={account.name} onPress={connect} />
      <SurfaceAwareContainer paddingVertical="s">
        <Text>
          If {integration.name} calendars or events are not showing as expected,{' '}
          <Text role="link" underline color="ctaPrimaryText" onPress={connect}>
            reconnect and try again.
          </Text>
        </Text>
        <Text role="heading" fontWeight="bold" marginTop="l">
          Share these calendar events with
        </Text>
      </SurfaceAwareContainer>
      <UserSelect providerName={providerName} accountId={account.id} users={account.allUsersAccess ?? []} />
    </FilterList>
  );
}

function CalendarDetailsHeader({ providerName }: { providerName: Source }) {
  const integration = calendarIntegrationByProviderName[providerName];
  return (
    <ScreenHeader
      inColumn
      variant="centeredTitle"
      titleWidthRatio={3}
      LeftAlignedComponent={<TextButton label="Back" useGoBack />}
      TitleComponent={
        <Box variant="basicRow" columnGap="xs">
          {integration && <Icon name={integration.image} size={24} />}
          <Text role="heading" fontWeight="bold" numberOfLines={1} flexShrink={1}>
            {integration?.name}
          </Text>
        </Box>
      }
    />
  );
}
