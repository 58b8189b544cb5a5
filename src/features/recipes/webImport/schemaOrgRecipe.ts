import { textContent } from 'domutils';
import { parseDocument } from 'htmlparser2';
import { addRecipeTimes, fromPTTimeToRecipeTime, type RecipeTime } from '../record/recipeTime';
import { getDefaultDescription, getDefaultImage, getDefaultName, type Page } from './pageMeta';

/** An object of a page's schema.org data, with whatever its author has put into it. */
export type SchemaNode = Readonly<Record<string, unknown>>;

export interface ImportedRecipe {
  recipeLink: string;
  name: string;
  description: string;
  datePublished: string;
  servings: string;
  photoUrl: string | undefined;
  category: string;
  prepTime: RecipeTime;
  cookTime: RecipeTime;
  totalTime: RecipeTime;
  cuisine: string | undefined;
  mainIngredient: string;
  ingredients: string;
  directions: string;
  tags: string[];
}

/** The text that a piece of a page shows. Nothing in it runs. */
export function stripHtml(value: unknown): string {
  if (!value) return '';
  return textContent(parseDocument(String(value)))
    .trim()
    .replaceAll('amp;', '')
    .replace(/\[caption.*?\[ caption\]/g, '')
    .replaceAll('\n', '');
}

const isOfType = (value: unknown, type: string): value is SchemaNode =>
  typeof value === 'object' && value !== null && (value as SchemaNode)['@type'] === type;

export function getImageFromSchema(image: unknown): string {
  const first = Array.isArray(image)
    ? (image.find((entry) => isOfType(entry, 'ImageObject')) ?? image[0])
    : image;
  if (Array.isArray(image) && typeof first === 'string') return first;
  const url = (first as SchemaNode | undefined)?.url;
  return typeof url === 'string' ? url : '';
}

function readTotalTime(schema: SchemaNode, prepTime: RecipeTime, cookTime: RecipeTime): RecipeTime {
  const { totalTime, duration } = schema;
  const total = totalTime ?? duration;
  return total ? fromPTTimeToRecipeTime(total) : addRecipeTimes(prepTime, cookTime);
}

const stepText = (step: unknown) => stripHtml(typeof step === 'string' ? step : (step as SchemaNode).text);

function readDirections(instructions: unknown): string {
  if (!Array.isArray(instructions)) return stripHtml(instructions);
  const steps = instructions.flatMap((entry: unknown) =>
    isOfType(entry, 'HowToSection') ? (entry.itemListElement as unknown[]).map(stepText) : [stepText(entry)],
  );
  return steps.join('\n\n');
}

function readTags(keywords: unknown): string[] {
  if (Array.isArray(keywords)) return keywords;
  return keywords === undefined
    ? []
    : String(keywords)
        .split(',')
        .map((word) => word.trim());
}

const firstOf = (value: unknown) => (Array.isArray(value) ? value[0] : value);

/** What can't be read makes the import fail; the page stays on screen then. */
export function translateRecipeSchemaToImportedRecipe(
  schema: SchemaNode,
  recipeLink: string,
  page: Page,
): ImportedRecipe {
  const prepTime = fromPTTimeToRecipeTime(schema.prepTime);
  const cookTime = fromPTTimeToRecipeTime(schema.cookTime);
  const cuisine = schema.recipeCuisine;
  const ingredients = (schema.recipeIngredient ?? []) as unknown[];
  return {
    recipeLink,
    name: stripHtml(schema.name || getDefaultName(page)),
    description: stripHtml(schema.description || getDefaultDescription(page)),
    datePublished: stripHtml(schema.datePublished ?? schema.dateModified),
    servings: stripHtml(firstOf(schema.recipeYield) || '0'),
    photoUrl: getImageFromSchema(schema.image) || getDefaultImage(page),
    category: stripHtml(schema.recipeCategory).split(',')[0]?.trim() ?? '',
    prepTime,
    cookTime,
    totalTime: readTotalTime(schema, prepTime, cookTime),
    cuisine: Array.isArray(cuisine) ? cuisine.join(', ') : (cuisine as string | undefined),
    mainIngredient: '',
    ingredients: ingredients.filter(Boolean).map(stripHtml).join('\n'),
    directions: readDirections(schema.recipeInstructions),
    tags: readTags(schema.keywords),
  };
}
