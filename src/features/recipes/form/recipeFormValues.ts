import { object, string } from 'yup';
import { changedFields } from '@/core/data/changedFields';
import { mergeLists } from '@/core/data/mergeLists';
import {
  addPTTimes,
  fromPTTimeToRecipeTime,
  fromRecipeTimeToPTTime,
  type PTTime,
  type RecipeTime,
} from '@/core/dates/recipeTime';
import { camelToSnakeCase, snakeToCamelCase } from '@/core/texts/formatting';
import { mixParts } from '@/core/texts/mixParts';
import type { ListItemInput, RecipeListItemDataFragment } from '@/graphql/operations.generated';
import {
  type DirectionStep,
  translateBulkDirectionsToListInput,
  translateListDirectionsToBulkInput,
} from '../text/directionText';
import {
  type IngredientRow,
  translateBulkIngredientsToListInput,
  translateListIngredientsToBulkInput,
} from '../text/ingredientText';
import type { ImportedRecipe } from '../webImport/schemaOrgRecipe';

type Text = string | null | undefined;

/** Of each pair of text and rows, the rows count whenever there are any. */
export interface RecipeFormValues {
  id?: string;
  /** The recipe box to save into. */
  listId: string;
  name: Text;
  photoUrl: Text;
  /** None is the category "Other". */
  sectionId?: Text;
  ingredients: Text;
  ingredientsList: IngredientRow[];
  directions: Text;
  directionSteps: DirectionStep[];
  prepTime?: RecipeTime;
  cookTime?: RecipeTime;
  /** As it was read; a save adds the two others up. */
  totalTime?: PTTime | null;
  servings?: Text;
  mainIngredient?: Text;
  cuisine?: Text;
  recipeLink?: Text;
  notes?: Text;
  tags?: string[];
}

interface RecipeSource {
  listId: string;
  recipeListItem?: Partial<RecipeListItemDataFragment> | undefined;
  importedRecipe?: ImportedRecipe | undefined;
}

const rowsOf = ({ ingredients, directions }: { ingredients?: Text; directions?: Text }) => ({
  ingredientsList: translateBulkIngredientsToListInput(ingredients),
  directionSteps: translateBulkDirectionsToListInput(directions),
});

export function initialRecipeFormValues({
  listId,
  recipeListItem,
  importedRecipe,
}: RecipeSource): RecipeFormValues {
  const empty = { name: '', photoUrl: '', ingredients: '', directions: '' };
  if (recipeListItem) {
    const { prepTime, cookTime, tags, ...recipe } = recipeListItem;
    return {
      ...empty,
      ...recipe,
      listId,
      prepTime: fromPTTimeToRecipeTime(prepTime),
      cookTime: fromPTTimeToRecipeTime(cookTime),
      ...rowsOf(recipe),
      tags: tags?.map(({ name }) => name ?? '') ?? [],
    };
  }
  if (importedRecipe) {
    const totalTime = fromRecipeTimeToPTTime(importedRecipe.totalTime);
    return { ...importedRecipe, listId, ...rowsOf(importedRecipe), totalTime };
  }
  return { listId, ...empty, ...rowsOf(empty), tags: [] };
}

type RecipeInput = Pick<ListItemInput, 'name' | 'tags' | 'sectionId'> & { metadata: string };

export function translateFormValuesToMutationInput(values: RecipeFormValues): RecipeInput {
  const { ingredientsList, directionSteps } = values;
  const prepTime = fromRecipeTimeToPTTime(values.prepTime ?? {});
  const cookTime = fromRecipeTimeToPTTime(values.cookTime ?? {});
  const metadata = {
    prepTime,
    cookTime,
    totalTime: addPTTimes(prepTime, cookTime),
    directions:
      directionSteps.length > 0 ? translateListDirectionsToBulkInput(directionSteps) : values.directions,
    ingredients:
      ingredientsList.length > 0 ? translateListIngredientsToBulkInput(ingredientsList) : values.ingredients,
    photoUrl: values.photoUrl,
    servings: values.servings,
    mainIngredient: values.mainIngredient,
    cuisine: values.cuisine,
    recipeLink: values.recipeLink,
    notes: values.notes,
  };
  return {
    name: values.name,
    tags: values.tags?.filter(Boolean),
    sectionId: values.sectionId,
    metadata: JSON.stringify(camelToSnakeCase(metadata)),
  };
}

/** In which two people may write at one moment, each in lines of their own: how these end when typed, and when kept. */
const WRITTEN = { ingredients: [/\n+/, '\n\n'], directions: [/\n+/, '\n\n'], notes: ['\n', '\n'] } as const;

/**
 * All that an edit sends: somebody else may have changed the other fields since the form was opened, and other lines of the
 * same one. What was tried without an answer may have been saved.
 */
export function recipeChanges(
  values: RecipeFormValues,
  opened: RecipeFormValues,
  stored: Partial<RecipeListItemDataFragment> = {},
  tried: readonly RecipeFormValues[] = [],
): Partial<RecipeInput> & Pick<RecipeInput, 'metadata'> {
  const { metadata, ...after } = translateFormValuesToMutationInput(values);
  const states = [opened, ...tried].map(translateFormValuesToMutationInput);
  const details = states.map((state) => JSON.parse(state.metadata));
  const changes = changedFields<Record<string, Text>>(JSON.parse(metadata), ...details);

  const { listId } = opened;
  const now = translateFormValuesToMutationInput(initialRecipeFormValues({ listId, recipeListItem: stored }));
  const theirs = JSON.parse(now.metadata);
  for (const [field, [typedEnd, end]] of Object.entries(WRITTEN)) {
    const isKnown = details.some((state) => (state[field] ?? '') === (theirs[field] ?? ''));
    if (!(field in stored) || !(field in changes) || isKnown) continue;
    const [before, mine, others] = [details[0][field], changes[field], theirs[field]].map((text: Text) =>
      text ? text.split(typedEnd) : [],
    ) as [string[], string[], string[]];
    changes[field] = mixParts(before, mine, others)?.join(end) ?? changes[field];
  }

  const { tags, ...changed } = changedFields<Partial<RecipeInput>>(after, ...states);
  return {
    ...changed,
    ...(tags && { tags: mergeLists(states[0]?.tags ?? [], tags, now.tags ?? []) }),
    metadata: JSON.stringify(changes),
  };
}

/** The recipe's own fields, as the server will answer them. Tags are left to it: it gives them their ids. */
export const translateMutationInputToRecipeListItem = ({
  name,
  sectionId,
  metadata,
}: RecipeInput): Partial<RecipeListItemDataFragment> => ({
  ...(name !== undefined && { name }),
  ...(sectionId !== undefined && { sectionId }),
  ...snakeToCamelCase<Partial<RecipeListItemDataFragment>>(JSON.parse(metadata)),
});

export const validationSchema = object({ name: string().required() });
