import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '../dates/dateDisplayFormat';

const DAYS_BEHIND = 14;

/**
 * For what is asked for anew each day, as it comes with previews of that day: what the last day has brought, as long as
 * there is no answer today. In a shop without reception that may be long.
 */
export function useLastKnownDay<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variablesOn: (day: string) => Variables,
  isWanted: boolean,
): Data | undefined {
  const client = useApolloClient();
  if (!isWanted) return undefined;
  for (let days = 1; days <= DAYS_BEHIND; days++) {
    const day = format(addDays(new Date(), -days), dateDisplayFormat.numeric);
    const known = client.readQuery({ query, variables: variablesOn(day) } as never) as Data | null;
    if (known) return known;
  }
  return undefined;
}
