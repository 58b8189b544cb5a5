import type { AvatarPerson } from '@/design/avatars/avatarRow';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { Icon } from '@/design/icons/Icon';
import { UnreadDot } from '@/design/icons/UnreadDot';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ActionButton } from './ActionButton';

export interface ChatButtonProps {
  members: readonly AvatarPerson[];
  chatEnabled: boolean;
  hasUnread: boolean;
  onPress: () => void;
}

export function ChatButton({ members, chatEnabled, hasUnread, onPress }: ChatButtonProps) {
  const isGroup = members.length > 1;
  return (
    <Box>
      <ActionButton onPress={onPress}>
        {isGroup ? (
          <FamilyAvatar
            avatarOnly
            users={members}
            variant="xsmall"
            maxLength={3}
            marginVertical="none"
            borderWidth={1.5}
            borderColor="white"
          />
        ) : (
          <Icon name="ChatBubbleOutline" size={16} />
        )}
        <Text variant="subtext" fontWeight="medium">
          {chatEnabled && isGroup ? 'Group chat' : 'Start group chat'}
        </Text>
      </ActionButton>
      {hasUnread && <UnreadDot size={16} borderWidth={4} position="absolute" top={-1} right={-4} />}
    </Box>
  );
}
