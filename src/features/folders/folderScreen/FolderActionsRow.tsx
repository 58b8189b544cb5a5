import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { useDiscussionQuery } from '@/graphql/operations.generated';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { groupChatAlert } from '../groupChatAlert';
import { ACTION_BUTTON_HEIGHT } from './ActionButton';
import { ChatButton, type ChatButtonProps } from './ChatButton';
import { SettingsButton } from './SettingsButton';
import { useEnableChat } from './useEnableChat';
import { useOpenFolderSettings } from './useOpenFolderSettings';

export function FolderActionsRow() {
  const gutter = useSurfaceAwareGutters();
  const openSettings = useOpenFolderSettings();
  const hasChat = useCanOpen()('ChatNavigator');
  const folder = useDiscussionByExternalChatId();
  const id = folder.discussion?.id;
  const { data, loading } = useDiscussionQuery({ variables: { id: id ?? '' }, skip: !id });
  if (!openSettings && !hasChat) return null;
  const areMembersKnown = data !== undefined || !(loading || folder.loading);
  return (
    <Box
      variant="basicRow"
      columnGap="s"
      paddingHorizontal={gutter}
      marginTop="m"
      minHeight={ACTION_BUTTON_HEIGHT}
    >
      {areMembersKnown && (
        <>
          {hasChat && <FolderChatButton members={data?.discussion?.users ?? []} />}
          {openSettings && <SettingsButton onPress={openSettings} />}
        </>
      )}
    </Box>
  );
}

function FolderChatButton({ members }: Pick<ChatButtonProps, 'members'>) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { externalChatId, discussion } = useDiscussionByExternalChatId();
  const { enableChat } = useEnableChat();
  if (!discussion || !externalChatId) return null;
  const chatEnabled = discussion.chatEnabled === true;

  const openChat = async () => {
    if (members.length <= 1) {
      groupChatAlert(() =>
        navigation.navigate('InviteStack', { screen: 'Permissions', params: { externalChatId } }),
      );
    } else if (chatEnabled || ((await enableChat(discussion.id)) && navigation.isFocused())) {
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
