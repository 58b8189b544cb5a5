import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { standStill } from '../listItem/standstill';
import { newItems } from './newItems';
import type { NewItem } from './newRow';

interface NewListItem extends Omit<NewItem, 'discussion' | 'discussionId' | 'users'> {
  idempotencyKey: string;
  /** Without one, the folder of the current route. */
  discussionId?: string | undefined;
}

function assignees(listType: ListTypeEnum): NewItem['users'] {
  const currentUser = reactiveCurrentUser();
  const isOwn = currentUser && getSettingsValue('todosScreen').defaultOwnerId === currentUser.id;
  if (!isOwn || listType !== 'TaskList') return [];
  const { id, firstName, lastName, avatarUrl, uuid } = currentUser;
  return [{ id, firstName, lastName, avatarUrl, uuid, addedAt: null }];
}

/** Hands an item over to be added to its list, at once or as soon as that is possible. */
export function useAddListItem() {
  const { discussion } = useDiscussionByExternalChatId();
  return {
    handleQuickAddListItem({ idempotencyKey, discussionId = discussion?.id, ...item }: NewListItem): void {
      standStill(true);
      const users = assignees(item.listType);
      newItems.send({ ...item, discussionId, discussion, users }, idempotencyKey);
    },
  };
}
