import { useApolloClient } from '@apollo/client/react';
import { ShoppingListItemsDocument } from '@/graphql/operations.generated';
import type { Suggestion } from './suggestion';

/** Suggests from the server's catalogue of groceries. */
export function useShoppingListAutocomplete() {
  const client = useApolloClient();
  return {
    async search(
      text: string,
      { inputThreshold, hitsPerPage } = { inputThreshold: 2, hitsPerPage: 3 },
    ): Promise<{ hits: Suggestion[] } | undefined> {
      if (text.length <= inputThreshold) return undefined;
      const { data } = await client.query({
        query: ShoppingListItemsDocument,
        variables: { query: `search:${text}`, first: hitsPerPage },
        fetchPolicy: 'network-only',
      });
      const nodes = data?.shoppingListItems?.nodes;
      if (!nodes) return undefined;
      return {
        hits: nodes.flatMap((node) =>
          node?.name ? [{ name: node.name, category: node.category?.name ?? '', objectID: node.name }] : [],
        ),
      };
    },
  };
}
