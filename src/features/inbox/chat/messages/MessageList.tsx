import { useReactiveVar } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { MessageCell } from './MessageCell';
import { MessageItem } from './MessageItem';
import { type MessageRow, messageRows, readersByMessage } from './messageRows';
import { useChatView } from './useChatView';

interface MessageListProps {
  channel: Chat;
  thread: ChatMessage | undefined;
  openThread: ((message: ChatMessage) => void) | undefined;
  openMenu: (message: ChatMessage) => void;
}

type OnViewable = NonNullable<FlashListProps<MessageRow>['onViewableItemsChanged']>;

const NEAR_END = 40;
const fromBottom = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: false,
};
// Of the list, not of the message: a long one never shows half of itself.
const viewability = { viewAreaCoveragePercentThreshold: 5, minimumViewTime: 100 };

/** What was on screen while the app was in front is read. */
function useMarkRead(channel: Chat, threadId: string | null) {
  const isFocused = useIsFocused();
  const seen = useRef(0);
  const mark = useEffectEvent(() => {
    if (isFocused && AppState.currentState === 'active') channel.markRead(seen.current, threadId);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen that comes back shows what it showed
  useEffect(() => mark(), [isFocused]);
  useHandleAppStateChange({ onActive: () => channel.markRead(seen.current, threadId), removeOnBlur: true });
  const onViewable = useEffectEvent((numbers: number[]) => {
    seen.current = Math.max(seen.current, ...numbers);
    mark();
  });
  // The list keeps the first function that it gets.
  const handler = useRef<OnViewable>(undefined);
  useEffect(() => {
    handler.current = ({ viewableItems }) =>
      onViewable(viewableItems.flatMap(({ item }) => (item.message.state ? [] : item.message.number)));
  }, []);
  return handler;
}

export function MessageList({ channel, thread, openThread, openMenu }: MessageListProps) {
  const threadId = thread?.id ?? null;
  const messages = useChatView(channel, () => channel.messages(threadId));
  const isLoaded = useChatView(channel, () => channel.isLoaded(threadId));
  const people = useChatView(channel, channel.people);
  const read = useChatView(channel, channel.read);
  const first = useChatView(channel, () => (threadId ? channel.message(threadId) : undefined)) ?? thread;
  const ownId = useReactiveVar(reactiveCurrentUserId) ?? '';
  const onViewable = useMarkRead(channel, threadId);

  const load = useEffectEvent(() => void channel.loadOlder(threadId));
  useEffect(() => {
    if (!isLoaded) load();
  }, [isLoaded]);

  // Who has read further up sees what they write.
  const list = useRef<FlashListRef<MessageRow>>(null);
  const newest = messages.at(-1);
  const sentId = newest?.state === 'waiting' ? newest.id : undefined;
  useEffect(() => {
    if (sentId) list.current?.scrollToEnd({ animated: false });
  }, [sentId]);

  // A device that is turned, or a keyboard that opens, leaves the newest in sight.
  const isAtEnd = useRef(true);
  const hidden = useRef(0);
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const unseen = contentSize.height - layoutMeasurement.height;
    // Other sizes move the list too; only people leave its end.
    if (unseen === hidden.current) isAtEnd.current = unseen - contentOffset.y < NEAR_END;
    hidden.current = unseen;
  };
  const keepEnd = () => {
    if (isAtEnd.current) list.current?.scrollToEnd({ animated: false });
  };

  // The newest message would stand alone until the others are drawn.
  const [isDrawn, setIsDrawn] = useState(false);

  if (!isLoaded) return <ActivityIndicator size="large" />;
  const readers = readersByMessage(messages, read, people, ownId);
  const item = (row: MessageRow) => (
    <MessageItem
      {...row}
      channel={channel}
      people={people}
      isOwn={row.message.personId === ownId}
      ownId={ownId}
      readers={readers.get(row.message.id)}
      openThread={openThread}
      openMenu={openMenu}
    />
  );
  const shown = first ? [first, ...messages] : messages;
  if (shown.length === 0)
    return (
      <Box variant="centered" padding="l">
        <Text color="greyDarkest" textAlign="center">
          Nobody has written here yet. Say hello!
        </Text>
      </Box>
    );
  return (
    <FlashList
      ref={list}
      style={{ opacity: isDrawn ? 1 : 0 }}
      onLoad={() => setIsDrawn(true)}
      data={messageRows(shown)}
      extraData={[people, readers]}
      keyExtractor={({ message }) => message.id}
      renderItem={(info) => item(info.item)}
      CellRendererComponent={MessageCell}
      maintainVisibleContentPosition={fromBottom}
      onScroll={handleScroll}
      onLayout={keepEnd}
      onContentSizeChange={keepEnd}
      onStartReached={() => void channel.loadOlder(threadId)}
      onStartReachedThreshold={1}
      onViewableItemsChanged={(info) => onViewable.current?.(info)}
      viewabilityConfig={viewability}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      accessibilityRole="list"
      accessibilityLabel="Messages"
    />
  );
}
