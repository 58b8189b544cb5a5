import { expect, it, vi } from 'vitest';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { editTaskStatus } from './useEditTaskStatus';

it('opens an item again only after its tick, which may be on its way more than once', async () => {
  const line = Promise.withResolvers<void>();
  const sent: string[] = [];
  const mutate = ({ context }: { context: { idempotencyKey: string } }) => {
    sent.push(context.idempotencyKey);
    return line.promise;
  };
  reactiveApolloClient({ mutate } as never);
  const send = (status: TaskStatus, key: string) =>
    editTaskStatus(ListTypeEnum.CheckList, [{ id: 'milk', key: 'milk', type: 'task', status }, 'list'], key);
  const ticks = [send(TaskStatus.pending, 'tick'), send(TaskStatus.pending, 'tick')];
  const opened = send(TaskStatus.complete, 'open');
  await vi.waitFor(() => expect(sent).toEqual(['tick', 'tick']));
  line.resolve();
  await Promise.all([...ticks, opened]);
  expect(sent).toEqual(['tick', 'tick', 'open']);
});
