import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { BackHeader } from '@/design/headers/BackHeader';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { Text } from '@/design/primitives/Text';
import { FilterList } from '../settings/FilterList';
import { CalendarIntegrationItem } from './CalendarIntegrationItem';
import { allCalendarIntegrations } from './providers';
import { useCalendarIntegration } from './useCalendarIntegration';

const header = <BackHeader title="Calendar syncing" />;

/** The services from which calendars can come, those that are connected first. */
export function Calendars() {
  useScreenHeader(header);
  const { currentUser } = useCurrentUser();
  const { accounts, numConnectedAccounts } = useCalendarIntegration();
  useLeaveOnceConnected(numConnectedAccounts);
  if (!currentUser) return <ActivityIndicatorScreen />;
  const sections = [
    { title: 'Added', rows: allCalendarIntegrations.filter((row) => accounts[row.providerName].connected) },
    {
      title: 'Explore',
      rows: allCalendarIntegrations.filter((row) => !accounts[row.providerName].connected),
    },
  ];
  return (
    <FilterList>
      {sections
        .filter(({ rows }) => rows.length > 0)
        .map(({ title, rows }) => [
          <SurfaceAwareContainer key={title} paddingTop="xs">
            <Text role="heading" fontWeight="bold">
              {title}
            </Text>
          </SurfaceAwareContainer>,
          ...rows.map(({ providerName }) => (
            <CalendarIntegrationItem
              key={providerName}
              providerName={providerName}
              status={accounts[providerName]}
            />
          )),
        ])}
    </FilterList>
  );
}

/** The first steps of a new account go on with the first calendar. */
function useLeaveOnceConnected(numConnectedAccounts: number): void {
  const isFocused = useIsFocused();
  const onboarded = useCurrentUser().currentUser?.onboarded;
  const goBack = useEffectEvent(useGoBack());
  useEffect(() => {
    if (isFocused && onboarded === false && numConnectedAccounts > 0) goBack();
  }, [isFocused, onboarded, numConnectedAccounts]);
}
