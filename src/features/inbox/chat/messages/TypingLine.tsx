import type { Chat } from '@/core/chat/Chat';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useChatView } from './useChatView';

/** Says who is writing. Its place is always there, so that nothing moves. */
export function TypingLine({ channel }: { channel: Chat }) {
  const names = useChatView(channel, channel.typists).map(({ firstName }) => firstName ?? 'Somebody');
  const text = names.length > 1 ? `${names.join(' and ')} are writing…` : `${names[0]} is writing…`;
  return (
    <Box paddingHorizontal="m" minHeight={18} aria-live="polite">
      {names.length > 0 && (
        <Text variant="microtext" color="greyDarkest" numberOfLines={1}>
          {text}
        </Text>
      )}
    </Box>
  );
}
