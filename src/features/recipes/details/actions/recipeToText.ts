import { fromPTTimeToReadableString } from '@/core/dates/recipeTime';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';

type Recipe = Partial<RecipeListItemDataFragment>;

const line = (label: string, value: string | null | undefined) => (value ? `${label}: ${value}` : undefined);
const time = (label: string, value: string | null | undefined) =>
  line(label, fromPTTimeToReadableString(value).trim());

/** A recipe as one can send it to somebody without the app. */
export function recipeToText(recipe: Recipe): string {
  const ingredients = (recipe.ingredients ?? '').split('\n').filter((text) => text.trim());
  const blocks = [
    recipe.name,
    '-- Ingredients --',
    ingredients.map((text) => `- ${text}`).join('\n'),
    '-- Directions --',
    recipe.directions,
    '-- Details --',
    line('servings', recipe.servings),
    time('Prep time', recipe.prepTime),
    time('Cook time', recipe.cookTime),
    time('Total time', recipe.totalTime),
    line('Main ingredient', recipe.mainIngredient),
    line('Cuisine', recipe.cuisine),
    line('Link', recipe.recipeLink),
    recipe.notes && `-- Notes --\n\n${recipe.notes}`,
  ];
  return blocks.filter(Boolean).join('\n\n');
}
