import { getStackItemType } from '@/app/config/formatting';
import { type StackItemTypeEnum, useEditStackItemMutation } from '@/graphql/operations.generated';
import type { ToolRecord } from '../toolTile/toolRecord';

/** Gives a tool another place within its subfolder. */
export function useEditStackItemOrder() {
  const [editStackItem] = useEditStackItemMutation();
  const handleEditStackItemOrder = (
    discussionId: string,
    stackId: string,
    tool: ToolRecord,
    stackItemSortOrder: number,
  ) => {
    const itemType = getStackItemType<StackItemTypeEnum>(tool, true);
    const stackItemInput = { itemId: tool.id, itemType, stackId, stackSortOrder: 0, stackItemSortOrder };
    return editStackItem({ variables: { input: { discussionId, stackItemInput } } });
  };
  return { handleEditStackItemOrder };
}
