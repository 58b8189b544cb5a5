import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useDiscussionById } from '@/features/folders/data/folderLookups';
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
  const folders = currentUser?.discussions ?? [];
  const members = useDiscussionById(folderId)?.users ?? [];
  // Chosen while the event was in another folder.
  const guests = folders.flatMap(({ users }) => users ?? []).filter(({ id }) => userIds.includes(id));
  const earlier = data?.currentUser?.externalAttendeeEmails ?? [];
  const allUsers = candidatesFor({
    event,
    members: [...members, ...guests],
    emails: [...earlier, ...emails, ...(typedEmail ? [typedEmail] : [])],
  });
  const selectedUsers = allUsers.filter(({ id }) => userIds.includes(id) || emails.includes(id));
  return { allUsers, selectedUsers, members };
}
