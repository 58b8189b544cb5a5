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
  const handleCreateList = async ({ type, name, discussionId }: NewList) => {
    try {
      const { data } = await createList({ variables: { input: { input: { type, name }, discussionId } } });
      Analytics.track('add_tool', { type });
      return data?.createList?.list ?? undefined;
    } catch (error) {
      sendError(error);
      return undefined;
    }
  };
  return { handleCreateList };
}
