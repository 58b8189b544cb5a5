import { useReactiveVar } from '@apollo/client/react';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { tellChange } from '@/core/data/changes';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { DashboardHeader } from '@/design/headers/DashboardHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { FlatList } from '@/design/scrolling/FlatList';
import type { DiscussionChatListInfoFragment } from '@/graphql/operations.generated';
import { CoverPhotoHeader } from '@/media/coverPhotos/CoverPhotoHeader';
import { useCurrentUserPhotos } from '@/media/coverPhotos/useCurrentUserPhotos';
import { FamilyName } from '@/media/familyName/FamilyName';
import { ActivityFeedListItem } from './ActivityFeedListItem';
import { useActivityFeed } from './activity/useActivityFeed';
import { ChatListItem } from './ChatListItem';
import { UpdatesCarousel } from './updates/UpdatesCarousel';
import { useAutoOpenTarvoUpdate } from './updates/useAutoOpenTarvoUpdate';
import { useTarvoUpdates } from './updates/useTarvoUpdates';
import { useGroupChats } from './useGroupChats';

const header = <DashboardHeader tab="MessagesStack" />;

/** The Inbox: news about the app, what the family did, and the chats of the folders. */
export function ChatList() {
  useScreenHeader(header);
  useAutoOpenTarvoUpdate();
  const { discussions, error, cursor, hasNextPage, fetchMore, refreshing, onRefresh } = useGroupChats();
  // All of it comes at once: in pieces, it would move under the finger.
  const above = [useCurrentUserPhotos(), useTarvoUpdates(), useActivityFeed(1)];
  const [isLoadingMore, setIsLoadingMore] = useState(false);

  const loadMore = async () => {
    setIsLoadingMore(true);
    try {
      if (hasNextPage) await fetchMore({ variables: { after: cursor } });
    } catch (error) {
      sendError(error);
    }
    setIsLoadingMore(false);
  };

  if (!discussions && error && !refreshing)
    return <LoadFailed text="Your Inbox can't be read right now." onTryAgain={onRefresh} />;
  if (!discussions || above.some(({ isAwaited }) => isAwaited))
    return <ActivityIndicatorScreen backgroundColor="white" />;
  return (
    <FlatList
      data={discussions}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <FolderChat folder={item} />}
      ListHeaderComponent={InboxHeader}
      showsVerticalScrollIndicator={false}
      refreshing={isLoadingMore}
      onRefresh={() => tellChange()}
      onEndReached={loadMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
    />
  );
}

const InboxHeader = () => (
  <>
    <SurfaceAwareContainer>
      <FamilyName subtitle="Inbox" />
    </SurfaceAwareContainer>
    <CoverPhotoHeader />
    <UpdatesCarousel />
    <ActivityFeedListItem />
  </>
);

function FolderChat({ folder }: { folder: DiscussionChatListInfoFragment }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const userId = useReactiveVar(reactiveCurrentUserId);
  const { externalChatId, lastMessage, lastMessageSentBy: sender, lastMessageSystemMessage, unread } = folder;
  const label = sender && (sender.id === userId ? 'You' : sender.firstName);
  const params = { externalChatId: externalChatId ?? '' };
  return (
    <ChatListItem
      {...extractEmojiFromName(folder.name ?? '')}
      background={folder.background}
      text={label && !lastMessageSystemMessage ? `${label}: ${lastMessage}` : lastMessage}
      unread={unread ?? false}
      onPress={() => navigation.navigate('Discussion', { ...params, screen: 'ChatNavigator', params })}
    />
  );
}
