import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useRefreshing } from '@/core/data/useRefreshing';
import { sendError } from '@/core/reporting/crashReporter';
import { useToday } from '@/core/state/useToday';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { SectionList } from '@/design/scrolling/SectionList';
import { spacing } from '@/design/theme/tokens';
import { ActivityFeedItem } from './ActivityFeedItem';
import { ErrorModal } from './ErrorModal';
import { emptyActivity } from './emptyActivity';
import { groupActivitiesByDate } from './groupActivitiesByDate';
import { useActivityFeed } from './useActivityFeed';
import { useActivityReadMutationWithBadgeSet } from './useActivityReadMutationWithBadgeSet';

const header = (
  <ScreenHeader
    inColumn
    variant="centeredTitle"
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
    TitleComponent={<TitleText title="Activity" />}
  />
);

function ActivityFeedSectionHeader({ title }: { title: string }) {
  if (!title) return null;
  const line = (
    <Box flex={1}>
      <Divider variant="horizontal" thickness={1} color="whiteDarkest" />
    </Box>
  );
  return (
    <Box variant="basicRow" marginTop="xs" marginBottom="l">
      {line}
      <Text variant="activity-feed-section-header" color="greyDarkest" marginHorizontal="xs">
        {title}
      </Text>
      {line}
    </Box>
  );
}

/** Reads anew when the screen comes into sight or a day begins; what was new is read once it is left. */
function useReading(refetch: () => Promise<unknown>, today: string): void {
  const isFocused = useIsFocused();
  const wasShown = useRef(false);
  const markAsRead = useActivityReadMutationWithBadgeSet();
  const comeOrGo = useEffectEvent(() => {
    if (wasShown.current) markAsRead();
    wasShown.current = true;
  });
  const readAnew = useEffectEvent(() => void refetch().catch(() => {}));
  const leave = useEffectEvent(markAsRead);
  // biome-ignore lint/correctness/useExhaustiveDependencies: coming and going is what counts
  useEffect(() => comeOrGo(), [isFocused]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day is a reason too
  useEffect(() => {
    if (isFocused) readAnew();
  }, [isFocused, today]);
  useEffect(() => () => leave(), []);
}

/** What the members of the shared folders did, day by day. */
export function ActivityFeed() {
  useScreenHeader(header);
  const gutter = useSurfaceAwareGutters();
  const { currentUser } = useCurrentUser();
  const { data, activities, hasNextPage, cursor, fetchMore, refetch } = useActivityFeed();
  const { refreshing, onRefresh } = useRefreshing(refetch);
  const today = useToday();
  useReading(refetch, today);

  return (
    <Box flex={1}>
      {data && currentUser ? (
        <SectionList
          sections={groupActivitiesByDate(activities, today)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <ActivityFeedItem activity={item} />}
          renderSectionHeader={({ section }) => <ActivityFeedSectionHeader title={section.title} />}
          ListEmptyComponent={<ActivityFeedItem activity={emptyActivity(currentUser)} />}
          stickySectionHeadersEnabled={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{
            ...column,
            paddingVertical: spacing.l,
            paddingHorizontal: spacing[gutter],
          }}
          refreshing={refreshing}
          onRefresh={onRefresh}
          onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
          onEndReached={() => {
            if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
          }}
        />
      ) : (
        <ActivityIndicatorScreen />
      )}
      <ErrorModal />
    </Box>
  );
}
