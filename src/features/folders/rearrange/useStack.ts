import { useStackQuery } from '@/graphql/operations.generated';
import { previewQueries } from '../data/useStacks';

/** One subfolder with its tools. */
export function useStack(stackId: string | undefined) {
  const { data, error } = useStackQuery({
    variables: { stackId: stackId ?? '', ...previewQueries },
    skip: !stackId,
  });
  return { stack: data?.stack ?? undefined, error };
}
