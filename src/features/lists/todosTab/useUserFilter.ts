import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { UNASSIGNED_USER } from '@/core/config/constants';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';

/** The last one chosen stays: a list of nobody's to-dos helps nobody. */
function toggleUser(chosen: readonly string[], id: string): readonly string[] {
  if (!chosen.includes(id)) return [...chosen, id];
  return chosen.length === 1 ? chosen : chosen.filter((other) => other !== id);
}

const save = (userIds: readonly string[]) => void saveSettingsFields('todosScreen', { userIds });

/** Adds to the choice those whose new to-do the tab wouldn't show. */
export function showTodosOf(userIds: readonly string[]): void {
  const owners = userIds.length > 0 ? userIds : [UNASSIGNED_USER.id];
  const ownId = reactiveCurrentUserId();
  const chosen = getSettingsValue('todosScreen').userIds ?? (ownId ? [ownId] : []);
  if (!owners.some((id) => chosen.includes(id))) save([...chosen, ...owners]);
}

/** Whose to-dos the tab shows: at first one's own. */
export function useUserFilter() {
  const currentUserId = useReactiveVar(reactiveCurrentUserId);
  const { userIds } = useReactiveSettings('todosScreen');
  const { allDiscussionUsers: people } = useAllDiscussionUsers();

  const known = [UNASSIGNED_USER, ...people].map(({ id }) => id);
  const present = people.length > 0 ? userIds?.filter((id) => known.includes(id)) : userIds;
  // Who has left the family can't be deselected any more.
  const isOutdated = !present?.length || present.length < (userIds?.length ?? 0);
  const repair = useEffectEvent(() => {
    if (present?.length) save(present);
    else if (currentUserId) save([currentUserId]);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: who has just signed in counts anew.
  useEffect(() => {
    if (isOutdated) repair();
  }, [isOutdated, currentUserId]);

  return {
    people,
    isSelected: (id: string) => userIds?.includes(id) ?? false,
    toggle: (id: string) => save(toggleUser(getSettingsValue('todosScreen').userIds ?? [], id)),
  };
}
