import type { DefaultListKind } from '@/core/navigation/routes';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { DefaultList } from '@/core/state/settingsDefaults';

export const getDefaultListSettings = (kind: DefaultListKind): DefaultList | undefined =>
  getSettingsValue('defaultLists')[kind];

export const saveDefaultListSettings = (kind: DefaultListKind, { listId, externalChatId }: DefaultList) =>
  saveLocalSettings({
    defaultLists: { ...getSettingsValue('defaultLists'), [kind]: { listId, externalChatId } },
  });

export const getAllDiscussionIds = (): string[] =>
  (reactiveCurrentUser()?.discussions ?? []).map(({ id }) => id);

/** Whether all these people are members of the folder. */
export function discussionIncludesUserIds(
  externalChatId: string | null | undefined,
  userIds: readonly string[],
): boolean {
  const folder = reactiveCurrentUser()?.discussions?.find((other) => other.externalChatId === externalChatId);
  return userIds.every((userId) => folder?.users?.some(({ id }) => id === userId));
}
