import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useChatContext } from './chatContext';
import { Conversation } from './messages/Conversation';

const ChatHeader = () => (
  <ScreenHeader
    variant="centeredTitle"
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
    TitleComponent={<TitleText title="Chat" />}
  />
);
const header = <ChatHeader />;

export function Chat() {
  const { channel, discussion, openThread } = useChatContext();
  useScreenHeader(header);
  if (!channel || !discussion) return <ActivityIndicatorScreen />;
  return <Conversation channel={channel} discussionId={discussion.id} openThread={openThread} />;
}
