import { ADD_FAMILY_CTA } from '@/core/config/constants';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { CalendarPerson } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';

/** Stands for the family that isn't there yet. */
const ADD_FAMILY: CalendarPerson = {
  id: ADD_FAMILY_CTA,
  firstName: 'Add family',
  lastName: 'family',
  avatarUrl: null,
};

/** Who has a column of their own: the user first, then the family, without those who are hidden. */
export function usePeople() {
  const { excludedPeople } = useReactiveSettings('calendar');
  const { currentUser } = useCurrentUser();
  const { allDiscussionUsers: family } = useAllDiscussionUsers(false);
  const everybody: CalendarPerson[] = currentUser ? [currentUser, ...family] : family;
  const people = everybody.filter(({ id }) => !excludedPeople.includes(id));
  return { people, columns: family.length === 0 ? [...people, ADD_FAMILY] : people };
}
