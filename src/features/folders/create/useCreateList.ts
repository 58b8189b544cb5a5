import { useRetryKeys } from '@/core/data/useRetryKeys';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { type ListTypeEnum, useCreateListMutation } from '@/graphql/operations.generated';

interface NewList {
  type: ListTypeEnum;
  name: string;
  discussionId: string;
}

export function useCreateList() {
  const [createList] = useCreateListMutation();
  const once = useRetryKeys();
  const handleCreateList = async ({ type, name, discussionId }: NewList) => {
    try {
      const { data } = await once(`${type} ${name} ${discussionId}`, (idempotencyKey) =>
        createList({ variables: { input: { input: { type, name }, discussionId, idempotencyKey } } }),
      );
      Analytics.track('add_tool', { type });
      return data?.createList?.list ?? undefined;
    } catch (error) {
      sendError(error);
      return undefined;
    }
  };
  return { handleCreateList };
}
