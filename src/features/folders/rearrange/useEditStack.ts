import { type StackInput, useEditStackMutation } from '@/graphql/operations.generated';

/** Renames a subfolder, or gives any tile of a folder another place. */
export function useEditStack() {
  const [editStack] = useEditStackMutation();
  const handleEditStack = (stackId: string, input: StackInput) =>
    editStack({ variables: { input: { stackId, input } } });
  return { handleEditStack };
}
