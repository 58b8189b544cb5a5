import { useReactiveVar } from '@apollo/client/react';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { compareTexts } from '@/core/texts/compareTexts';

/** The people whom the calendar shows: the user, then the others by first name. */
export function useCalendarDiscussionUsers() {
  const { allDiscussionUsers } = useAllDiscussionUsers();
  const { excludedPeople } = useReactiveSettings('calendar');
  const currentUserId = useReactiveVar(reactiveCurrentUserId);
  // Who has no first name comes last.
  const rank = ({ id, firstName }: { id: string; firstName?: string | null }) =>
    id === currentUserId ? '0' : firstName ? `1${firstName}` : '2';
  return allDiscussionUsers
    .filter(({ id }) => !excludedPeople.includes(id))
    .sort((one, other) => compareTexts(rank(one), rank(other)));
}
