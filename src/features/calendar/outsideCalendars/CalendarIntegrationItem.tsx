import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { useReactiveSettings } from '@/core/state/settings';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { Source } from '@/graphql/operations.generated';
import { type ConnectedAccounts, calendarIntegrationByProviderName } from './providers';
import { useConnectCalendar } from './useConnectCalendar';

interface CalendarIntegrationItemProps {
  providerName: Source;
  status: ConnectedAccounts[Source];
}

export function CalendarIntegrationItem({ providerName, status }: CalendarIntegrationItemProps) {
  const { connected, accountName } = status;
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = useSurfaceAwareGutters();
  const { openConnectCalendar } = useConnectCalendar();
  const isHidden = (useReactiveSettings('calendar').excludedCalendars[providerName] ?? []).length > 0;
  const integration = calendarIntegrationByProviderName[providerName];

  const press = () => {
    if (connected) return navigation.navigate('CalendarDetails', { providerName });
    Analytics.track('taps_connect_cal', { type: providerName });
    openConnectCalendar(providerName);
  };
  return (
    <TouchableRow
      columnGap="s"
      paddingHorizontal={gutter}
      paddingVertical="s"
      showChevron={connected}
      onPress={press}
    >
      {integration && <Icon name={integration.image} size={24} />}
      <Box flex={1}>
        <Text fontWeight="medium">
          {integration?.name}
          {isHidden && <Text color="grey"> (not shown)</Text>}
        </Text>
        {connected && accountName && (
          <Text variant="microtext" color="grey" numberOfLines={1}>
            {accountName}
          </Text>
        )}
      </Box>
      {!connected && <Text color="ctaPrimaryText">Connect</Text>}
    </TouchableRow>
  );
}
