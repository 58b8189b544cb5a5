import { type NavigationProp, useNavigation, useNavigationState } from '@react-navigation/native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { PillButton } from '@/design/buttons/PillButton';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionQuery, useEditDiscussionMutation } from '@/graphql/operations.generated';
import { useDiscussionByExternalChatId } from '../data/folderLookups';

/** Reminds somebody who is alone in a folder, until dismissed, that a family can share it. */
export function AddFamilyBanner() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  // The members of a folder are managed on a screen of the folder's own stack.
  const canAddFamily = useNavigationState(({ routeNames }) =>
    routeNames.some((name) => name === 'InviteStack'),
  );
  const { externalChatId, discussion } = useDiscussionByExternalChatId();
  const { currentUser } = useCurrentUser();
  const discussionId = discussion?.id;
  const isWanted = canAddFamily && discussion?.seenAddFamily === false;
  const { data } = useDiscussionQuery({
    variables: { id: discussionId ?? '' },
    skip: !discussionId || !isWanted,
  });
  const [editDiscussion] = useEditDiscussionMutation();
  const members = data?.discussion?.users;
  if (!isWanted || !discussionId || !members || members.length > 1) return null;

  const dismiss = () =>
    void editDiscussion({ variables: { input: { discussionId, seenAddFamily: true } } }).catch(sendError);
  const addFamily = () =>
    navigation.navigate('InviteStack', { screen: 'Permissions', params: { externalChatId } });
  return (
    <Box alignItems="center" rowGap="s" padding="xl">
      <Avatar variant="medium" uri={currentUser?.avatarUrl} name={currentUser?.firstName} />
      <Text fontWeight="bold" textAlign="center">
        You’re the only person in this folder
      </Text>
      <PillButton label="Add family" backgroundColor="whiteDarkest" onPress={addFamily} />
      <Box position="absolute" top={0} right={0}>
        <Button width={50} height={50} accessibilityLabel="Close" onPress={dismiss}>
          <Icon name="XCloseBold" size={14} />
        </Button>
      </Box>
    </Box>
  );
}
