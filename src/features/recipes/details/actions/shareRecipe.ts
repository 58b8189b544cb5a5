import { Analytics } from '@/core/reporting/analytics';
import { share } from '@/core/reporting/share';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { recipeToText } from './recipeToText';

export function shareRecipe(recipe: Partial<RecipeListItemDataFragment>): void {
  Analytics.track('share_recipe', { name: recipe.name, id: recipe.id });
  share(recipeToText(recipe));
}
