import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import type { TextInputInstance } from 'react-native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { useFuse } from '@/core/texts/useFuse';
import { isValidEmail } from '@/core/texts/validation';
import { Button } from '@/design/buttons/Button';
import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionById } from '@/features/folders/data/folderLookups';
import { SELECTED_USERS_EVENT } from '@/features/folders/folderReminder/usePeoplePicks';
import { isFieldLeft, keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { useEventRecord } from '../record/useEvent';
import { AttendeeSelect } from './AttendeeSelect';
import { SELECTED_EMAILS_EVENT } from './AttendeesField';
import { type AttendeeCandidate, sortCandidates } from './candidates';
import { useAttendees } from './useAttendees';
import { useConfirmAttendees } from './useConfirmAttendees';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title="Add People" />}
    RightAlignedComponent={<TextButton label="Done" useGoBack />}
  />
);
const MOST_MATCHES = 100;
const SEARCHED = ['firstName', 'lastName', 'email'];
const split = (text: string | undefined) => (text ?? '').split(',').filter(Boolean);

/** The people of an event, and everybody who could join them. The form beneath follows each tap. */
export function AttendeeSelector() {
  useScreenHeader(header);
  const { params } = useRoute<RouteProp<Routes, 'AttendeeSelector'>>();
  const [userIds, setUserIds] = useState(() => split(params.usersValue));
  const [emails, setEmails] = useState(() => split(params.externalAttendeesValue));
  const [isSearching, setIsSearching] = useState(false);
  const field = useRef<TextInputInstance>(null);
  const form = useForm({ defaultValues: { search: '' } });
  const search = useWatch({ control: form.control, name: 'search' });

  const { currentUser } = useCurrentUser();
  const folder = useDiscussionById(params.selectedDiscussionId);
  const { eventData } = useEventRecord(params);
  const { allUsers, members } = useAttendees({
    event: eventData,
    folderId: params.selectedDiscussionId,
    userIds,
    emails,
    typedEmail: isValidEmail(search) ? search : undefined,
  });
  const fuse = useFuse(allUsers, SEARCHED, 0.5);
  const matches = search ? fuse.search(search, MOST_MATCHES).map(({ item }) => item) : allUsers;
  const [ConfirmMenu, confirmAttendee] = useConfirmAttendees(folder);

  const chooseOutsider = (email: string) => {
    const isAdded = !emails.includes(email);
    const next = isAdded ? [...emails, email] : emails.filter((other) => other !== email);
    Analytics.track(isAdded ? 'external_invite_email_added' : 'external_invite_email_removed', { email });
    setEmails(next);
    emitEvent(SELECTED_EMAILS_EVENT, next);
    form.setValue('search', '');
  };
  const chooseMember = (candidate: AttendeeCandidate) => {
    const isAdded = !userIds.includes(candidate.id);
    const next = isAdded ? [...userIds, candidate.id] : userIds.filter((id) => id !== candidate.id);
    const apply = () => {
      setUserIds(next);
      emitEvent(SELECTED_USERS_EVENT, next);
      field.current?.focus();
    };
    // An event has at least one person of the family.
    if (next.length === 0) return;
    if (isAdded && !members.some(({ id }) => id === candidate.id)) confirmAttendee(candidate, apply);
    else apply();
  };
  const stopSearching = () => {
    form.setValue('search', '');
    field.current?.blur();
  };

  const isAlone = allUsers.every(({ id }) => id === currentUser?.id);
  return (
    <Form form={form}>
      <Box flex={1} backgroundColor="white">
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m" {...keepFieldFocus}>
          <Box variant="basicRow" columnGap="s">
            <Box flex={1}>
              <TextField
                ref={field}
                name="search"
                variant="framed"
                withoutFormatting
                paddingHorizontal="s"
                type="email"
                textVariant="default"
                placeholder="Type a name or email address"
                autoCapitalize="none"
                clearButtonMode="never"
                onFocus={() => setIsSearching(true)}
                onBlur={(event) => isFieldLeft(event) && setIsSearching(false)}
              />
            </Box>
            {isSearching && (
              <Button accessibilityLabel="Stop searching" onPress={stopSearching}>
                <Icon name="XClose" size={24} />
              </Button>
            )}
          </Box>
        </SurfaceAwareContainer>
        {isSearching && !search && isAlone ? (
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
            <Text italic>
              As you continue adding people to events in Tarvo, a list will start to suggest people for you to
              quickly add to future events.
            </Text>
          </SurfaceAwareContainer>
        ) : (
          <AttendeeSelect
            users={sortCandidates(matches, currentUser?.id)}
            selectedIds={[...userIds, ...emails]}
            isSearching={isSearching}
            searchInput={search}
            onPress={(candidate) =>
              candidate.isExternal ? chooseOutsider(candidate.id) : chooseMember(candidate)
            }
          />
        )}
      </Box>
      <ConfirmMenu type="confirm" />
    </Form>
  );
}
