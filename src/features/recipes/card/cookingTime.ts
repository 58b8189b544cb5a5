import { addPTTimes, fromPTTimeToReadableString } from '@/core/dates/recipeTime';

interface Times {
  prepTime?: string | null | undefined;
  cookTime?: string | null | undefined;
  totalTime?: string | null | undefined;
}

/** A total that is given counts as it is, also when it reads as nothing. */
export const cookingTimeText = ({ prepTime, cookTime, totalTime }: Times): string =>
  fromPTTimeToReadableString(totalTime || addPTTimes(prepTime, cookTime)).trim();
