import type { ApolloCache } from '@apollo/client';
import { Analytics } from '@/core/reporting/analytics';
import type { StackRecord, ToolRecord } from '@/features/tools/toolRecord';
import { StacksDocument } from '@/graphql/operations.generated';
import { stacksVariables } from '../data/useStacks';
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
  const { handleEditStackItemOrder } = useEditStackItemOrder();
  const handleMoveStackItemToSubFolder = (drop: Drop) => {
    Analytics.track('drag_tool_to_subfolder');
    const { discussionId, targetStackId, tool } = drop;
    return handleEditStackItemOrder(discussionId, targetStackId, tool, 0, (cache) =>
      rewriteStacks(cache, drop),
    );
  };
  return { handleMoveStackItemToSubFolder };
}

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
}
