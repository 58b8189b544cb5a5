import { parseDocument } from 'htmlparser2';
import { fetchViaProxy } from './fetchViaProxy';
import type { Page } from './pageMeta';
import { chooseRecipe, parseRecipeDataFromDOM } from './recipePage';
import type { SchemaNode } from './schemaNode';
import { type ImportedRecipe, translateRecipeSchemaToImportedRecipe } from './schemaOrgRecipe';

/** The recipe data of a web page as its author has written them. */
export async function importRecipeSchemaFromUrl(
  address: string,
): Promise<[schema: SchemaNode | undefined, page: Page | undefined, address: string]> {
  const [text] = await fetchViaProxy(address);
  if (!text) return [undefined, undefined, address];
  const page = parseDocument(text);
  return [chooseRecipe(parseRecipeDataFromDOM(page)), page, address];
}

/** Gives nothing for a page without a recipe, and fails where its data can't be read. */
export async function importRecipeFromUrl(address: string): Promise<ImportedRecipe | undefined> {
  const [schema, page] = await importRecipeSchemaFromUrl(address);
  return schema && page && translateRecipeSchemaToImportedRecipe(schema, address, page);
}
