import { addRecipeTimes, fromPTTimeToRecipeTime, type RecipeTime } from '@/core/dates/recipeTime';
import { getDefaultDescription, getDefaultImage, getDefaultName, type Page } from './pageMeta';
import { readPageLines, stripHtml } from './pageText';
import { isNode, mentions, type SchemaNode } from './schemaNode';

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

function addressOf(image: unknown): string {
  if (Array.isArray(image))
    return addressOf(image.find((entry) => mentions(entry?.['@type'], 'ImageObject')) ?? image[0]);
  if (isNode(image)) return addressOf(image.url ?? image.contentUrl);
  return typeof image === 'string' ? image : '';
}

/** The page's own picture is better than a bare address. */
function findPhoto(image: unknown, page: Page, recipeLink: string): string | undefined {
  const found = [addressOf(image), getDefaultImage(page)];
  const address = (typeof image === 'string' ? found.reverse() : found).find(Boolean);
  return address?.startsWith('/') ? new URL(address, recipeLink).href : address;
}

/** Many sites write years and days, too, of which there are none: "P0DT0H35M". */
const readTime = (value: unknown): RecipeTime =>
  fromPTTimeToRecipeTime(typeof value === 'string' ? value.replace(/^P(?:0+[YMWD])+T/, 'PT') : value);

function readTotalTime(schema: SchemaNode, prepTime: RecipeTime, cookTime: RecipeTime): RecipeTime {
  const { totalTime, duration } = schema;
  const total = totalTime ?? duration;
  return total ? readTime(total) : addRecipeTimes(prepTime, cookTime);
}

/** The steps in their order, however deep they lie in sections. A title counts only where there is no text. */
function readSteps(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(readSteps);
  if (!isNode(value)) return [readPageLines(value).join('\n')].filter(Boolean);
  const steps = readSteps([value.itemListElement, value.step, isNode(value.item) ? value.item : undefined]);
  return steps.length > 0 ? steps : readSteps(value.text || value.name);
}

/** One text may hold the whole list. */
function readList(value: unknown): string[] {
  const entries = [isNode(value) ? (value.itemListElement ?? value) : value].flat(2).filter(Boolean);
  return entries.length === 1 ? readPageLines(entries[0]) : entries.map(stripHtml).filter(Boolean);
}

function readTags(keywords: unknown): string[] {
  const words = typeof keywords === 'string' ? keywords.split(',') : [keywords].flat();
  return words.filter((word) => word != null).map(stripHtml);
}

export function translateRecipeSchemaToImportedRecipe(
  schema: SchemaNode,
  recipeLink: string,
  page: Page,
): ImportedRecipe {
  const prepTime = readTime(schema.prepTime);
  const cookTime = readTime(schema.cookTime);
  return {
    recipeLink,
    name: stripHtml(schema.name) || stripHtml(getDefaultName(page)),
    description: stripHtml(schema.description) || stripHtml(getDefaultDescription(page)),
    datePublished: stripHtml(schema.datePublished ?? schema.dateModified),
    servings: stripHtml([schema.recipeYield].flat().find(Boolean)) || '0',
    photoUrl: findPhoto(schema.image, page, recipeLink),
    category: stripHtml(schema.recipeCategory).split(',')[0]?.trim() ?? '',
    prepTime,
    cookTime,
    totalTime: readTotalTime(schema, prepTime, cookTime),
    cuisine: schema.recipeCuisine == null ? undefined : stripHtml(schema.recipeCuisine),
    mainIngredient: '',
    ingredients: readList(schema.recipeIngredient).join('\n') || readList(schema.ingredients).join('\n'),
    directions: readSteps(schema.recipeInstructions).join('\n\n'),
    tags: readTags(schema.keywords),
  };
}
