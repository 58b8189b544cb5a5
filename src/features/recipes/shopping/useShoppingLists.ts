import { useApolloClient } from '@apollo/client/react';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { Analytics } from '@/core/reporting/analytics';
import { stacksVariables } from '@/features/folders/data/useStacks';
import { ListTypeEnum, StacksDocument, useCreateListMutation } from '@/graphql/operations.generated';

export interface ShoppingListTile {
  id: string;
  name?: string | null | undefined;
}

const type = ListTypeEnum.ShoppingList;

/** Finds the shopping lists of a folder, its subfolders included, and makes the first one. */
export function useShoppingLists(discussionId: string | undefined) {
  const client = useApolloClient();
  const [createList] = useCreateListMutation();
  const once = useRetryKeys();

  return {
    /** All of them: what is on a page not read yet would be taken for missing. */
    async findLists(): Promise<ShoppingListTile[]> {
      if (!discussionId) throw new Error('The folder is not known');
      const lists: ShoppingListTile[] = [];
      let after: string | null | undefined;
      do {
        const { data } = await client.query({
          query: StacksDocument,
          variables: { ...stacksVariables(discussionId), after },
          fetchPolicy: 'no-cache',
        });
        const { nodes, pageInfo } = data?.stacks ?? {};
        for (const item of (nodes ?? []).flatMap(({ items }) => items ?? []))
          if ('type' in item && item.type === type) lists.push(item);
        after = pageInfo?.hasNextPage ? pageInfo.endCursor : undefined;
      } while (after);
      return lists;
    },
    async makeList(): Promise<string> {
      const { data } = await once('list', (idempotencyKey) =>
        createList({
          variables: {
            input: { input: { type, name: null }, discussionId: discussionId ?? '', idempotencyKey },
          },
        }),
      );
      Analytics.track('add_tool', { type });
      const id = data?.createList?.list?.id;
      if (!id) throw new Error('No shopping list could be made');
      return id;
    },
  };
}
