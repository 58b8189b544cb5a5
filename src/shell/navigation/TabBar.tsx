import { useReactiveVar } from '@apollo/client/react';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { changes } from '@/core/data/changes';
import { reactiveAddModalOpen } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { isInTabBar, type TabBarEntry } from '@/design/navigation/navigationIcons';
import { Box } from '@/design/primitives/Box';
import { useReadAhead } from '@/features/calendar/items/useReadAhead';
import { moveCalendarTo } from '@/features/calendar/moveCalendar';
import { useNextMorning } from '@/features/calendar/tab/useNextMorning';
import { AddModal } from '@/features/folders/create/AddModal';
import { useGetUnreadCount } from '@/features/inbox/useGetUnreadCount';
import { TabBarButton } from './TabBarButton';

interface TabBarProps extends BottomTabBarProps {
  visible: boolean;
}

/** The entries in the order that the user has chosen; an entry without a screen isn't there. */
export function TabBar({ visible, state, navigation }: TabBarProps) {
  const order = useReactiveSettings('navigationSortOrder') as readonly TabBarEntry[];
  const addOpen = useReactiveVar(reactiveAddModalOpen);
  const { bottom } = usePlatformInsets();
  const { getUnreadCount, unread } = useGetUnreadCount();
  useReadAhead();
  useNextMorning();
  const dashboardShown = useIsFocused();
  const [height, setHeight] = useState(DASHBOARD_BOTTOM_TAB_BAR_HEIGHT);
  const inset = useSafeAreaInsets().bottom;
  useBottomEdge(visible ? height - inset : 0);

  const countUnread = useEffectEvent(getUnreadCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab is the reason to count again
  useEffect(() => {
    if (dashboardShown) countUnread();
  }, [dashboardShown, state.index]);
  useEffect(() => {
    if (!dashboardShown) return;
    const hearing = changes.subscribe(() => countUnread());
    return () => hearing.unsubscribe();
  }, [dashboardShown]);

  if (!visible) return null;

  const focused = state.routes[state.index]?.name;
  const isActive = (entry: TabBarEntry) => (entry === 'Add' ? addOpen : entry === focused && !addOpen);
  const press = (entry: TabBarEntry) => {
    if (entry === 'Calendar' && isActive(entry)) moveCalendarTo(new Date());
    if (entry === 'Add') {
      reactiveAddModalOpen(!addOpen);
      return;
    }
    reactiveAddModalOpen(false);
    navigation.navigate(entry);
  };

  return (
    <>
      <Box style={[styles.aboveBar, { bottom: height }]}>
        <AddModal variant="global" />
      </Box>
      <Box
        flexDirection="row"
        alignItems="center"
        backgroundColor="whiteDarker"
        paddingTop="xs"
        style={{ minHeight: DASHBOARD_BOTTOM_TAB_BAR_HEIGHT, paddingBottom: bottom }}
        role="navigation"
        aria-label="Tabs"
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {order.filter(isInTabBar).map((entry) => (
          <TabBarButton
            key={entry}
            entry={entry}
            active={isActive(entry)}
            marked={entry === 'MessagesStack' && unread.badge > 0}
            onPress={() => press(entry)}
          />
        ))}
      </Box>
    </>
  );
}

const styles = StyleSheet.create({
  aboveBar: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
