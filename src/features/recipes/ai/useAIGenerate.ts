import { useApolloClient } from '@apollo/client/react';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { AiGenerateDocument, type AiGenerateQueryVariables } from '@/graphql/operations.generated';

/** Asks the assistant to write into a tool. The answer only says that it has begun; the tool brings the rest. */
export function useAIGenerate() {
  const client = useApolloClient();
  const once = useRetryKeys();
  const runGenerateAiLazyQuery = ({ variables }: { variables: AiGenerateQueryVariables }) =>
    once(JSON.stringify(variables), (idempotencyKey) =>
      client.query({
        query: AiGenerateDocument,
        variables,
        fetchPolicy: 'network-only',
        context: { saves: true, idempotencyKey },
      }),
    );
  return { runGenerateAiLazyQuery };
}
