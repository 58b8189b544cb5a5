import type { ApolloCache } from '@apollo/client';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import type { ListRecord } from '@/features/tools/listRecord';
import {
  ListSectionsDocument,
  type ListSectionsQuery,
  type SectionDataFragment,
  useCreateSectionMutation,
} from '@/graphql/operations.generated';

export function useAddSection() {
  const [createSection] = useCreateSectionMutation();
  const once = useRetryKeys();
  return {
    /** The name tells one attempt from another, unless it may be corrected where it was typed. */
    handleAddSection: (
      discussionId: string | null | undefined,
      listId: string,
      name: string,
      attempt: string = name,
    ) =>
      once(`${listId} ${attempt}`, (idempotencyKey) =>
        createSection({
          variables: { input: { name, listId, discussionId: discussionId ?? '', idempotencyKey } },
          update(cache, { data }) {
            const section = data?.createSection?.section;
            const isOther = ({ id }: SectionDataFragment) => id !== section?.id;
            if (section) changeSections(cache, listId, (sections) => [section, ...sections.filter(isOther)]);
          },
        }),
      ),
  };
}

/** Rewrites the sections that a list is known to have. */
export function changeSections(
  cache: ApolloCache,
  listId: string,
  change: (sections: readonly SectionDataFragment[]) => SectionDataFragment[],
): void {
  cache.updateQuery({ query: ListSectionsDocument, variables: { listId } }, (data) => {
    const list = data?.list as ListRecord | null | undefined;
    if (!list?.sections) return undefined;
    return { list: { ...list, sections: change(list.sections) } } as ListSectionsQuery;
  });
}
