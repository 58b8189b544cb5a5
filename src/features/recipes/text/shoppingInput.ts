import { translateBulkIngredientsToListInput } from './ingredientText';

interface WithIngredients {
  ingredients?: string | null | undefined;
}

/** What to buy for some recipes: each ingredient once, without its amount. */
export function createShoppingListInputFromRecipeIngredients(
  recipes: readonly WithIngredients[],
): { name: string }[] {
  const rows = recipes.flatMap(({ ingredients }) => translateBulkIngredientsToListInput(ingredients));
  const names = rows.flatMap((row) =>
    row.type === 'ingredient' ? [row.ingredient.toLowerCase().trim()] : [],
  );
  return [...new Set(names)]
    .filter(Boolean)
    .sort()
    .map((name) => ({ name }));
}
