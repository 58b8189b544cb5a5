interface Named {
  name: string | null;
}

export interface RecipeSection<Recipe> {
  title: string;
  data: Recipe[];
}

const DIGITS = '123';

function titleOf({ name }: Named): string {
  const [first = DIGITS] = (name ?? '').trim();
  return /\d/.test(first) ? DIGITS : first.toUpperCase();
}

/** By their first letters, in the order in which they come. Digits, and names of nothing, stand before all letters. */
export function getGroupedRecipesData<Recipe extends Named>(
  recipes: readonly Recipe[],
): RecipeSection<Recipe>[] {
  const groups = new Map<string, Recipe[]>([[DIGITS, []]]);
  for (const recipe of recipes) {
    const title = titleOf(recipe);
    groups.set(title, [...(groups.get(title) ?? []), recipe]);
  }
  return [...groups].map(([title, data]) => ({ title, data })).filter(({ data }) => data.length > 0);
}
