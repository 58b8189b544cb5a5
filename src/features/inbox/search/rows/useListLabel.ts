import { useListQuery } from '@/graphql/operations.generated';

/** The list that a result belongs to. Many rows may ask for one: the cache answers all but the first. */
export function useListLabel(listId: string | null | undefined) {
  const { data } = useListQuery({
    variables: { listId: listId ?? '' },
    skip: !listId,
    fetchPolicy: 'cache-first',
    refetchOn: false,
    context: { inBackground: true },
  });
  const list = data?.list;
  return { name: list?.name, count: list?.items?.nodes?.length ?? 0 };
}
