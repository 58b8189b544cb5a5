import { type RouteProp, useRoute } from '@react-navigation/native';
import { Fragment } from 'react';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { GetInviteLink } from './GetInviteLink';
import { MemberRow } from './MemberRow';
import { useDiscussionUsers } from './useDiscussionUsers';
import { useFamilyProfileIds } from './useFamilyProfileIds';
import { useSeenAddFamily } from './useSeenAddFamily';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title="Family" />}
    RightAlignedComponent={<TextButton label="Done" useGoBack />}
  />
);

/** Who belongs to a folder, or is to belong to one that is still to be made. */
export function Permissions() {
  useScreenHeader(header);
  useSeenAddFamily();
  const { externalChatId } = useRoute<RouteProp<Routes, 'Permissions'>>().params ?? {};
  const { currentUser } = useCurrentUser();
  const { folder, discussionUsers, connectedUsers, allDiscussionUsers, owner } = useDiscussionUsers(
    externalChatId,
    false,
  );
  const profileIds = useFamilyProfileIds();
  const { bottom } = usePlatformInsets();

  const isLoading = !currentUser || (externalChatId !== undefined && !folder);
  const me = currentUser ? [currentUser] : [];
  const members = externalChatId ? [...me, ...discussionUsers] : me;
  const others = externalChatId ? connectedUsers : allDiscussionUsers;
  const people = isLoading ? [] : [...members, ...others];
  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
          <Text fontWeight="bold">Permissions</Text>
          <Text variant="subtext" marginBottom="xs">
            These people can see and edit this folder
          </Text>
          {people.map((user, index) => (
            <Fragment key={user.id}>
              {index > 0 && <Divider color="greyLight" thickness={1} />}
              <MemberRow
                user={user}
                currentUserId={currentUser?.id}
                ownerId={owner?.id}
                isFamilyProfile={profileIds.includes(user.id)}
                memberIds={members.map(({ id }) => id)}
                discussionId={folder?.id}
              />
            </Fragment>
          ))}
          {externalChatId && <GetInviteLink externalChatId={externalChatId} />}
        </SurfaceAwareContainer>
      </ScrollView>
    </Box>
  );
}
