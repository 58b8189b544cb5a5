import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useReactiveVar } from '@apollo/client/react';
import { reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useStackQuery } from '@/graphql/operations.generated';

/** One subfolder with its tools. */
export function useStack(stackId: string | undefined) {
  const previews = useReactiveVar(reactiveStackPreviewQueryData);
  const { data, error, refetch } = useStackQuery({
    variables: { stackId: stackId ?? '', ...previews },
    // It is read anew whenever somebody changes the folder; who looks on needs no warning when it is deleted.
    context: { inBackground: true },
    skip: !stackId,
  });
  return { stack: data?.stack ?? undefined, isGone: CombinedGraphQLErrors.is(error), refetch };
}
