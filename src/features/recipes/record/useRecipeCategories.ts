import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';
import { useAddSection } from '@/features/lists/sections/useAddSection';
import type { ListRecord } from '@/features/tools/listRecord';
import { type SectionDataFragment, useListSectionsQuery } from '@/graphql/operations.generated';

export type RecipeCategory = Pick<SectionDataFragment, 'id' | 'name'> & Partial<SectionDataFragment>;

/** The categories of a recipe box are the sections of its list; "Other" stands for none of them. */
export function useRecipeCategories(listId: string, withOther = false) {
  const { data } = useListSectionsQuery({ variables: { listId }, skip: !listId });
  const sections = (data?.list as ListRecord | null | undefined)?.sections ?? [];
  const { handleAddSection } = useAddSection();
  const categories: RecipeCategory[] = withOther ? [OTHER_CATEGORY_ITEM, ...sections] : [...sections];
  return {
    categories,
    /** Gives the id of the new category, or nothing when it couldn't be made. */
    async addCategory(
      discussionId: string | null | undefined,
      inListId: string,
      name: string | null | undefined,
    ): Promise<string | undefined> {
      if (!name) return undefined;
      const answer = await handleAddSection(discussionId, inListId, name).catch(() => undefined);
      return answer?.data?.createSection?.section?.id;
    },
  };
}
