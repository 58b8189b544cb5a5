import type { ApolloCache } from '@apollo/client';
import { getStackItemType } from '@/core/texts/formatting';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { type StackItemTypeEnum, useEditStackItemMutation } from '@/graphql/operations.generated';

/** Gives a tool another place within its subfolder. */
export function useEditStackItemOrder() {
  const [editStackItem] = useEditStackItemMutation();
  const handleEditStackItemOrder = (
    discussionId: string,
    stackId: string,
    tool: ToolRecord,
    stackItemSortOrder: number,
    /** Shows the change before the server answers. */
    update?: (cache: ApolloCache) => void,
  ) => {
    const itemType = getStackItemType<StackItemTypeEnum>(tool, true);
    const stackItemInput = { itemId: tool.id, itemType, stackId, stackSortOrder: 0, stackItemSortOrder };
    return editStackItem({
      variables: { input: { discussionId, stackItemInput } },
      optimisticResponse: { editStackItem: null },
      update,
    });
  };
  return { handleEditStackItemOrder };
}
