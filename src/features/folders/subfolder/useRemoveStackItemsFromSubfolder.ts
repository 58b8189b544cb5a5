import { getStackItemType } from '@/core/texts/formatting';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { type StackItemTypeEnum, useBulkMoveStackItemsMutation } from '@/graphql/operations.generated';

/** Takes tools out of their subfolder, back into the folder. */
export function useRemoveStackItemsFromSubfolder() {
  const [moveItems] = useBulkMoveStackItemsMutation();
  const handleRemoveStackItemsFromSubfolder = (discussionId: string, tools: readonly ToolRecord[]) =>
    moveItems({
      variables: {
        input: {
          discussionId,
          stackItemMoves: tools.map((tool) => ({
            itemId: tool.id,
            itemType: getStackItemType<StackItemTypeEnum>(tool, true),
          })),
        },
      },
    });
  return { handleRemoveStackItemsFromSubfolder };
}
