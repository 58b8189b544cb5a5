import { useLastKnownDay } from '@/core/data/lastKnownDay';
import { useToday } from '@/core/state/useToday';
import { StackDocument, useStackQuery } from '@/graphql/operations.generated';
import { previewQueries } from '../data/useStacks';

/** One subfolder with its tools. */
export function useStack(stackId: string | undefined) {
  const variablesOn = (day: string) => ({ stackId: stackId ?? '', ...previewQueries(day) });
  const { data, error } = useStackQuery({ variables: variablesOn(useToday()), skip: !stackId });
  const known = useLastKnownDay(Boolean(stackId) && !data, StackDocument, variablesOn);
  return { stack: (data ?? known)?.stack ?? undefined, error };
}
