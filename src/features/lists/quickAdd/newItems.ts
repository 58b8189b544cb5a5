import { makeVar } from '@apollo/client';
import { BACKWARDS_COMPATIBILITY_EMOJI } from '@/core/config/constants';
import { outbox } from '@/core/data/outbox';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { keepOutcome } from '@/features/tools/ticks/ticks';
import { CreateTaskDocument, NotifyType, TaskStatus } from '@/graphql/operations.generated';
import { changeOpenList } from '../data/openList';
import { type NewItem, newKeyOf, withNewRows } from './newRow';

/** The letter of what was typed last into the list on screen. */
export const lastAddedId = makeVar<string | undefined>(undefined);

/** The items that people have typed into lists and that aren't saved yet. */
export const newItems = outbox<NewItem>('item', {
  laneOf: ({ listId }) => listId,
  async send(input, idempotencyKey) {
    const { listType, listName: _, discussion: __, users, ...item } = input;
    const taskInput = {
      ...item,
      idempotencyKey,
      emoji: BACKWARDS_COMPATIBILITY_EMOJI,
      minutesBefore: [10],
      notifyType: NotifyType.minutes,
      status: TaskStatus.pending,
      userIds: listType === 'TaskList' ? users?.map(({ id }) => id) : undefined,
    };
    const { data } = await reactiveApolloClient()!.mutate({
      mutation: CreateTaskDocument,
      variables: { input: { taskInput } },
      update: (cache) =>
        changeOpenList(cache, item.listId, (list) => withNewRows(list, [{ id: idempotencyKey, input }])),
    });
    keepOutcome(newKeyOf(idempotencyKey), TaskStatus.pending, data?.createTask?.task?.id);
    Analytics.track('list_item_created', { type: listType, name: item.name });
  },
});
