import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useCurrentUserExternalAttendeeEmailsQuery } from '@/graphql/operations.generated';
import type { EventRecord } from '../record/eventRecord';
import { candidatesFor } from './candidates';

interface Chosen {
  event: EventRecord | undefined;
  folderId: string | undefined;
  userIds: readonly string[];
  emails: readonly string[];
  typedEmail?: string | undefined;
}

/** Who can come to an event, and who of them is asked to. */
export function useAttendees({ event, folderId, userIds, emails, typedEmail }: Chosen) {
  const { currentUser } = useCurrentUser();
  const { data } = useCurrentUserExternalAttendeeEmailsQuery();
  const members = currentUser?.discussions?.find(({ id }) => id === folderId)?.users ?? [];
  const earlier = data?.currentUser?.externalAttendeeEmails ?? [];
  const allUsers = candidatesFor({
    event,
    members,
    emails: [...earlier, ...emails, ...(typedEmail ? [typedEmail] : [])],
  });
  const selectedUsers = allUsers.filter(({ id }) => userIds.includes(id) || emails.includes(id));
  return { allUsers, selectedUsers, members };
}
