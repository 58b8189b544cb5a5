import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';

interface Section {
  id: string;
  name: string | null;
  listItemsCount?: number | null | undefined;
}

export interface CategoryGroup<Recipe> extends Section {
  listItemsCount: number;
  /** Those that are loaded. */
  data: Recipe[];
}

/** The recipes of a box by category; those without one come first. */
export function recipeCollectionWithinSections<Recipe extends { sectionId?: string | null | undefined }>(
  sections: readonly Section[],
  recipes: readonly Recipe[],
): CategoryGroup<Recipe>[] {
  const groups = new Map<string, CategoryGroup<Recipe>>();
  for (const { id, name, listItemsCount } of [OTHER_CATEGORY_ITEM as Section, ...sections])
    if (listItemsCount || id === OTHER_CATEGORY_ITEM.id)
      groups.set(id, { id, name, listItemsCount: listItemsCount ?? 0, data: [] });
  for (const recipe of recipes) groups.get(recipe.sectionId ?? OTHER_CATEGORY_ITEM.id)?.data.push(recipe);
  const other = groups.get(OTHER_CATEGORY_ITEM.id);
  if (other) other.listItemsCount = other.data.length;
  return [...groups.values()].filter(({ listItemsCount }) => listItemsCount > 0);
}
