import { useReactiveVar } from '@apollo/client/react';
import { reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useStackQuery } from '@/graphql/operations.generated';

/** One subfolder with its tools. */
export function useStack(stackId: string | undefined) {
  const previews = useReactiveVar(reactiveStackPreviewQueryData);
  const { data, error } = useStackQuery({
    variables: { stackId: stackId ?? '', ...previews },
    skip: !stackId,
  });
  return { stack: data?.stack ?? undefined, error };
}
