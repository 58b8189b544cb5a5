import { Analytics } from '@/core/reporting/analytics';
import { Avatar } from '@/design/avatars/Avatar';
import { SettingButton } from '@/design/buttons/SettingButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type ExternalCalendarUserInfoFragment,
  type Source,
  useUpdateUserExternalCalendarAccountAccessMutation,
} from '@/graphql/operations.generated';

interface UserSelectProps {
  providerName: Source;
  accountId: string;
  users: readonly Pick<ExternalCalendarUserInfoFragment, 'id' | 'accessible' | 'otherUser'>[];
}

/** The people with whom the events of an account can be shared. */
export function UserSelect({ providerName, accountId, users }: UserSelectProps) {
  const [updateAccess] = useUpdateUserExternalCalendarAccountAccessMutation();
  const sayNotSaved = useNotSavedNotice();

  const toggle = async (userId: string, accessible: boolean) => {
    const input = { providerName, accountId, userIds: [userId], accessible: !accessible };
    try {
      await updateAccess({ variables: { input } });
      Analytics.track(accessible ? 'stop_share_calendar' : 'share_calendar', { type: providerName });
    } catch (error) {
      sayNotSaved(error);
    }
  };

  if (users.length === 0)
    return (
      <SurfaceAwareContainer rowGap="s">
        <Text italic color="red">
          You currently have no one to share with.
        </Text>
        <Text italic>
          As you add people to your plans they will appear in this list giving you the ability to share these
          calendar events with them.
        </Text>
      </SurfaceAwareContainer>
    );
  return users.map(({ accessible, otherUser }) => {
    if (!otherUser) return null;
    const { id, firstName, lastName, avatarUrl } = otherUser;
    return (
      <SettingButton
        key={id}
        label={[firstName, lastName].filter(Boolean).join(' ')}
        LeftAlignedComponent={<Avatar variant="small" name={firstName} uri={avatarUrl} />}
        DescriptionComponent={
          <Text color={accessible ? 'red' : 'blue'}>{accessible ? 'Stop Sharing' : 'Share'}</Text>
        }
        onPress={() => toggle(id, accessible === true)}
      />
    );
  });
}
