import { BACKWARDS_COMPATIBILITY_EMOJI } from '@/core/config/constants';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import {
  type ListTypeEnum,
  NotifyType,
  TaskStatus,
  useCreateTaskMutation,
} from '@/graphql/operations.generated';
import { showNewRow } from './newRow';

export interface NewListItem {
  /** The same for every attempt to add this item. */
  idempotencyKey: string;
  listId: string;
  listType: ListTypeEnum;
  name: string;
  sectionName?: string | null | undefined;
  /** Without one, the folder of the current route. */
  discussionId?: string | undefined;
  startDate?: string | undefined;
  endDate?: string | undefined;
  occurringOn?: string | undefined;
}

/** Adds an item to a list. It rejects when the item wasn't saved. */
export function useAddListItem() {
  const [createTask] = useCreateTaskMutation();
  const { discussion } = useDiscussionByExternalChatId();

  const assignees = (listType: ListTypeEnum) => {
    const currentUser = reactiveCurrentUser();
    const isOwn = currentUser && getSettingsValue('todosScreen').defaultOwnerId === currentUser.id;
    return isOwn && listType === 'TaskList' ? [currentUser] : [];
  };

  async function handleQuickAddListItem({ listType, discussionId = discussion?.id, ...item }: NewListItem) {
    const users = assignees(listType);
    const taskInput = {
      ...item,
      discussionId,
      emoji: BACKWARDS_COMPATIBILITY_EMOJI,
      minutesBefore: [10],
      notifyType: NotifyType.minutes,
      status: TaskStatus.pending,
      userIds: listType === 'TaskList' ? users.map(({ id }) => id) : undefined,
    };
    const result = await createTask({
      variables: { input: { taskInput } },
      optimisticResponse: { createTask: null },
      update(cache) {
        if (discussion) showNewRow(cache, listType, { ...item, users, discussion });
      },
    });
    Analytics.track('list_item_created', { type: listType, name: item.name });
    return result;
  }

  return { handleQuickAddListItem };
}
