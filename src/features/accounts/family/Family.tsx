import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { getAvatarColorForId } from '@/core/state/settings';
import { ActionButton } from '@/design/buttons/ActionButton';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { FlatList } from '@/design/scrolling/FlatList';
import type { FamilyMember } from './displayInfo';
import { UserItem } from './UserItem';

const header = <BackHeader title="Users and permissions" />;

/** Everybody with whom the user shares something, and the ways to bring in others. */
export function Family() {
  useScreenHeader(header);
  const { currentUser } = useCurrentUser();
  const { allDiscussionUsers } = useAllDiscussionUsers(false);
  const people: FamilyMember[] = [...(currentUser ? [currentUser] : []), ...allDiscussionUsers];
  return (
    <>
      <FlatList
        data={people}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingHorizontal="none">
            <UserItem user={item} avatarColor={getAvatarColorForId(item.id)} />
          </SurfaceAwareContainer>
        )}
        showsVerticalScrollIndicator={false}
      />
      <ScreenFooter backgroundColor="white">
        <Buttons />
      </ScreenFooter>
    </>
  );
}

function Buttons() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
      <ActionButton
        variant="primaryAction"
        label="Add family"
        onPress={() => navigation.navigate('AddFamily')}
      />
      <ActionButton
        variant="secondaryAction"
        label="Join family"
        labelColor="ctaPrimaryText"
        backgroundColor="white"
        marginBottom="l"
        onPress={() => navigation.navigate('JoinFamily')}
      />
    </SurfaceAwareContainer>
  );
}
