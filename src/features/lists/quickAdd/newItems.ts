import { makeVar } from '@apollo/client';
import { BACKWARDS_COMPATIBILITY_EMOJI } from '@/core/config/constants';
import { outbox } from '@/core/data/outbox';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { CreateTaskDocument, NotifyType, TaskStatus } from '@/graphql/operations.generated';
import { changeOpenList } from '../data/openList';
import { type NewItem, withNewRows } from './newRow';

/** What was typed last into the list on screen: its letter, then the item that the server has made of it. */
export const lastAddedId = makeVar<string | undefined>(undefined);

/** The items that people have typed into lists and that aren't saved yet. */
export const newItems = outbox<NewItem>('item', {
  laneOf: ({ listId }) => listId,
  async send(input, idempotencyKey) {
    const { listType, discussion: _, users, ...item } = input;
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
    if (lastAddedId() === idempotencyKey) lastAddedId(data?.createTask?.task?.id);
    Analytics.track('list_item_created', { type: listType, name: item.name });
  },
});
