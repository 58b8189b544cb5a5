import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { useDiscussionQuery } from '@/graphql/operations.generated';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { groupChatAlert } from '../groupChatAlert';
import { ChatButton } from './ChatButton';
import { SettingsButton } from './SettingsButton';
import { useEnableChat } from './useEnableChat';
import { useOpenFolderSettings } from './useOpenFolderSettings';

export function FolderActionsRow() {
  const gutter = useSurfaceAwareGutters();
  const openSettings = useOpenFolderSettings();
  const hasChat = useCanOpen()('ChatNavigator');
  if (!openSettings && !hasChat) return null;
  return (
    <Box variant="basicRow" columnGap="s" paddingHorizontal={gutter} marginTop="m">
      {hasChat && <FolderChatButton />}
      {openSettings && <SettingsButton onPress={openSettings} />}
    </Box>
  );
}

function FolderChatButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { externalChatId, discussion } = useDiscussionByExternalChatId();
  const discussionId = discussion?.id;
  const { data } = useDiscussionQuery({ variables: { id: discussionId ?? '' }, skip: !discussionId });
  const { enableChat } = useEnableChat();
  if (!discussion || !externalChatId) return null;
  const members = data?.discussion?.users ?? [];
  const chatEnabled = discussion.chatEnabled === true;

  const openChat = async () => {
    if (members.length <= 1) {
      groupChatAlert(() =>
        navigation.navigate('InviteStack', { screen: 'Permissions', params: { externalChatId } }),
      );
    } else if (chatEnabled || (await enableChat(discussion.id))) {
      navigation.navigate('ChatNavigator', { externalChatId });
    }
  };
  return (
    <ChatButton
      members={members}
      chatEnabled={chatEnabled}
      hasUnread={Boolean(discussion.unreadCount)}
      onPress={openChat}
    />
  );
}
