import { useNavigation } from '@react-navigation/native';
import { useController } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { getAttendeeStatusColor } from '@/core/dates/eventRules';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Avatar } from '@/design/avatars/Avatar';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { usePeoplePicks } from '@/features/folders/folderReminder/usePeoplePicks';
import type { EventFormValues } from '../record/eventFormValues';
import type { EventRecord } from '../record/eventRecord';
import type { EventAddress } from '../record/useEvent';
import { type AttendeeCandidate, getSafeInviteDisplayName, shownStatusOf } from './candidates';
import { useAttendees } from './useAttendees';

/** What the selector gives back for people outside the family. */
export const SELECTED_EMAILS_EVENT = 'selectedExternalAttendeeEmails';

interface AttendeesFieldProps {
  event: EventRecord;
  /** Where the selector finds the event. */
  address: EventAddress;
  folderId: string | undefined;
  /** Members were chosen by hand. */
  onPick: () => void;
}

/** The people of an event. */
export function AttendeesField({ event, address, folderId, onPick }: AttendeesFieldProps) {
  const { navigate } = useNavigation();
  const { field: people } = useController<EventFormValues, 'userIds'>({ name: 'userIds' });
  const { field: outsiders } = useController<EventFormValues, 'externalAttendees'>({
    name: 'externalAttendees',
  });
  const { selectedUsers } = useAttendees({
    event,
    folderId,
    userIds: people.value,
    emails: outsiders.value,
  });

  const claimPeople = usePeoplePicks((userIds) => {
    people.onChange(userIds);
    people.onBlur();
    onPick();
  });
  const claimOutsiders = usePeoplePicks((emails) => {
    outsiders.onChange(emails);
    outsiders.onBlur();
  }, SELECTED_EMAILS_EVENT);
  const choose = () => {
    Keyboard.dismiss();
    claimPeople();
    claimOutsiders();
    navigate('AttendeeSelector', {
      ...address,
      usersValue: people.value.join(','),
      externalAttendeesValue: outsiders.value.join(','),
      selectedDiscussionId: folderId,
    });
  };
  return (
    <TouchableRow
      variant="basicRowTopAligned"
      alignItems="stretch"
      paddingHorizontal="xs"
      paddingVertical="s"
      columnGap="s"
      onPress={choose}
    >
      <Icon name="TwoUsers" size={28} />
      <Box flex={1} rowGap="xs" paddingTop="xxs">
        {selectedUsers.map((attendee) => (
          <AttendeeItem key={attendee.id} attendee={attendee} />
        ))}
        <Text color="ctaPrimaryText">Add people</Text>
      </Box>
    </TouchableRow>
  );
}

function AttendeeItem({ attendee }: { attendee: AttendeeCandidate }) {
  const name = getSafeInviteDisplayName(attendee);
  const isSelf = attendee.id === reactiveCurrentUserId();
  return (
    <Box variant="basicRow" columnGap="xs">
      <Avatar variant="xxsmall" uri={attendee.avatarUrl} name={name} />
      <Text flexShrink={1} numberOfLines={1} ellipsizeMode="tail">
        {isSelf ? 'You' : name}
        {attendee.isExternal ? '*' : ''}
      </Text>
      <Icon name="Check" size={12} color={getAttendeeStatusColor(shownStatusOf(attendee))} />
    </Box>
  );
}
