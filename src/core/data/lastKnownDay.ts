// What is asked for anew each day can't be read in a shop without reception, though yesterday's answer may do.
import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '../dates/dateDisplayFormat';
import { TILE_DAYS_BEHIND } from './forgetFarDays';

type Question<Data, Variables extends OperationVariables> = [
  query: TypedDocumentNode<Data, Variables>,
  variablesOn: (day: string) => Variables,
];

/** The last day before today whose answer is known, with that answer. */
export function findLastKnownDay<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  ...[query, variablesOn]: Question<Data, Variables>
): { day: string; data: Data } | undefined {
  for (let days = 1; days <= TILE_DAYS_BEHIND; days++) {
    const day = format(addDays(new Date(), -days), dateDisplayFormat.numeric);
    const data = client.readQuery({ query, variables: variablesOn(day) } as never) as Data | null;
    if (data) return { day, data };
  }
  return undefined;
}

/** For previews of today: those of a former day, as long as there is no answer. */
export function useLastKnownDay<Data, Variables extends OperationVariables>(
  isWanted: boolean,
  ...question: Question<Data, Variables>
): Data | undefined {
  const client = useApolloClient();
  return isWanted ? findLastKnownDay(client, ...question)?.data : undefined;
}
