import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { Analytics } from '@/core/reporting/analytics';
import { stacksVariables } from '@/features/folders/data/useStacks';
import type { StackRecord, ToolRecord } from '@/features/folders/toolTile/toolRecord';
import { StacksDocument } from '@/graphql/operations.generated';
import { useEditStackItemOrder } from './useEditStackItemOrder';

interface Drop {
  discussionId: string;
  /** The tool that the dragged tile stands for. */
  tool: ToolRecord;
  draggedStackId: string;
  targetStackId: string;
  toIndex: number;
}

/** Drops a tool onto another tile, which becomes a subfolder with both. */
export function useMoveStackItemToSubFolder() {
  const { cache } = useApolloClient();
  const { handleEditStackItemOrder } = useEditStackItemOrder();
  const handleMoveStackItemToSubFolder = (drop: Drop) => {
    rewriteStacks(cache, drop);
    Analytics.track('drag_tool_to_subfolder');
    return handleEditStackItemOrder(drop.discussionId, drop.targetStackId, drop.tool, 0);
  };
  return { handleMoveStackItemToSubFolder };
}

/** Shows the drop everywhere before the server has answered. */
function rewriteStacks(cache: ApolloCache, drop: Drop): void {
  const { discussionId, draggedStackId, targetStackId, toIndex } = drop;
  cache.updateQuery({ query: StacksDocument, variables: stacksVariables(discussionId) }, (data) => {
    const nodes: readonly StackRecord[] | null | undefined = data?.stacks?.nodes;
    const dragged = nodes?.find(({ id }) => id === draggedStackId);
    if (!data?.stacks || !nodes || !dragged) return undefined;
    const next = nodes
      .filter((stack) => stack !== dragged)
      .map((stack) =>
        stack.id === targetStackId
          ? {
              ...stack,
              sortOrder: toIndex,
              manuallyCreated: true,
              items: [...(dragged.items ?? []).slice(0, 1), ...(stack.items ?? [])],
            }
          : stack,
      );
    return { ...data, stacks: { ...data.stacks, nodes: next } };
  });
  cache.evict({ id: cache.identify({ __typename: 'Stack', id: draggedStackId }) });
  cache.gc();
}
