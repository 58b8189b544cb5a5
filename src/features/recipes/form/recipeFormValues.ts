import { object, string } from 'yup';
import {
  addPTTimes,
  fromPTTimeToRecipeTime,
  fromRecipeTimeToPTTime,
  type PTTime,
  type RecipeTime,
} from '@/core/dates/recipeTime';
import { camelToSnakeCase, snakeToCamelCase } from '@/core/texts/formatting';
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

/** All that can be saved of a recipe, side by side. */
export function recipeFieldsOf(values: RecipeFormValues) {
  const { ingredientsList, directionSteps } = values;
  const prepTime = fromRecipeTimeToPTTime(values.prepTime ?? {});
  const cookTime = fromRecipeTimeToPTTime(values.cookTime ?? {});
  return {
    name: values.name,
    tags: values.tags?.filter(Boolean),
    sectionId: values.sectionId,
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
}

export type RecipeFields = Partial<ReturnType<typeof recipeFieldsOf>>;

export const toRecipeInput = ({ name, tags, sectionId, ...details }: RecipeFields): RecipeInput => ({
  name,
  tags,
  sectionId,
  metadata: JSON.stringify(camelToSnakeCase(details)),
});

export const translateFormValuesToMutationInput = (values: RecipeFormValues): RecipeInput =>
  toRecipeInput(recipeFieldsOf(values));

/** As it is read again once it is stored, whether somebody has typed it as text or row by row. */
export function storedRecipeOf(values: RecipeFormValues): RecipeFields {
  const fields = recipeFieldsOf(values);
  const { ingredientsList, directionSteps } = rowsOf(fields);
  return {
    ...fields,
    ingredients: translateListIngredientsToBulkInput(ingredientsList),
    directions: translateListDirectionsToBulkInput(directionSteps),
  };
}

/** Rows write amounts in a way of their own: ingredients that nobody has touched keep the words that they are stored in. */
export function inOldWords<Fields extends RecipeFields>(
  fields: Fields,
  { ingredients }: Partial<RecipeListItemDataFragment>,
): Fields {
  if (!fields.ingredients || !ingredients) return fields;
  const asRow = (line: string) =>
    translateListIngredientsToBulkInput(translateBulkIngredientsToListInput(line));
  const words = new Map(ingredients.split('\n').map((line) => [asRow(line), line]));
  const lines = fields.ingredients.split('\n').map((line) => words.get(line) ?? line);
  return { ...fields, ingredients: lines.join('\n') };
}

/** What others may add to at the same moment, piece by piece. */
export const linesOf = ({ tags, ingredients, directions, notes }: RecipeFields) => ({
  tags,
  ingredients: ingredients?.split('\n') ?? [],
  directions: directions?.split('\n') ?? [],
  notes: notes?.split('\n') ?? [],
});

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
