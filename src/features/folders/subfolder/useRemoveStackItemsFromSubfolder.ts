import { getStackItemType } from '@/core/texts/formatting';
import { stackPreviewQueries, stacksVariables } from '@/features/folders/data/useStacks';
import type { ToolRecord } from '@/features/folders/toolTile/toolRecord';
import {
  StackDocument,
  type StackItemTypeEnum,
  StacksDocument,
  useBulkMoveStackItemsMutation,
} from '@/graphql/operations.generated';

/** Takes tools out of their subfolder, back into the folder. */
export function useRemoveStackItemsFromSubfolder() {
  const [moveItems] = useBulkMoveStackItemsMutation();
  const handleRemoveStackItemsFromSubfolder = (
    discussionId: string,
    stackId: string,
    tools: readonly ToolRecord[],
  ) =>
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
      refetchQueries: [
        { query: StackDocument, variables: { stackId, ...stackPreviewQueries() } },
        { query: StacksDocument, variables: stacksVariables(discussionId) },
      ],
    });
  return { handleRemoveStackItemsFromSubfolder };
}
