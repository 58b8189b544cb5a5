import { type RouteProp, useRoute } from '@react-navigation/native';
import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { useCurrentUser } from '@/app/data/useCurrentUser';
import type { Routes } from '@/app/navigation/routes';
import { useCallbackAfterMount } from '@/app/navigation/useCallbackAfterMount';
import { sendError } from '@/app/reporting/crashReporter';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { Box } from '@/shared/components/primitives/Box';
import { Divider } from '@/shared/components/primitives/Divider';
import { Text } from '@/shared/components/primitives/Text';
import { MemberRow } from './MemberRow';
import { useDiscussionUsers } from './useDiscussionUsers';
import { useSeenAddFamily } from './useSeenAddFamily';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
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
  const { folder, discussionUsers, connectedUsers, allDiscussionUsers, owner, refetch } = useDiscussionUsers(
    externalChatId,
    false,
  );
  const { bottom } = usePlatformInsets();
  useCallbackAfterMount({ onFocus: () => void refetch().catch(sendError) });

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
                memberIds={members.map(({ id }) => id)}
                discussionId={folder?.id}
              />
            </Fragment>
          ))}
        </SurfaceAwareContainer>
      </ScrollView>
    </Box>
  );
}
