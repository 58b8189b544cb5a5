// Tools that come ready-made: those of folder templates, of the assistant and of the demo family.
import { membershipOf, openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Item, Tool } from '../../records.ts';
import type { ListTypeEnum } from '../../types.generated.ts';
import { addItems } from '../lists/items.ts';
import { createList, LIST_KINDS } from '../lists/lists.ts';
import { addSection } from '../lists/sections.ts';
import { categoryOf } from '../lists/shoppingCatalogue.ts';
import { createNote } from '../notes/notes.ts';
import { createWidget } from '../tools/resolvers.ts';
import { updateTool } from '../tools/tools.ts';

export interface ToolTemplate {
  kind: ListTypeEnum | 'Note' | 'WeatherForecast';
  name: string;
  description?: string;
  items?: readonly string[];
  /** Items by the section in which they stand. */
  sections?: Record<string, readonly string[]>;
  body?: string;
  metadata?: object;
}

/** "🎈 Buy balloons" is an item with an emoji. */
export function toItem(text: string): Pick<Item, 'name' | 'emoji'> {
  const emoji = /^(\p{Extended_Pictographic}\S*)\s+/u.exec(text);
  return emoji ? { emoji: emoji[1] ?? null, name: text.slice(emoji[0].length) } : { emoji: null, name: text };
}

export const upperFirst = (text: string): string => text.charAt(0).toLocaleUpperCase() + text.slice(1);

/** Shopping items stand on their shelves without being told. */
export function sectionsFor(kind: string, items: readonly string[]): Record<string, readonly string[]> {
  if (kind !== 'ShoppingList') return {};
  return Object.groupBy(items, categoryOf) as Record<string, string[]>;
}

export function addTool(context: Context, folderId: string, template: ToolTemplate): Tool {
  const tool = makeTool(context, folderId, template);
  if (template.description) updateTool(context.store, tool.id, { aiDescription: template.description });
  return tool;
}

function makeTool(context: Context, folderId: string, template: ToolTemplate): Tool {
  const { kind, name } = template;
  const items = kind === 'ShoppingList' ? template.items?.map(upperFirst) : template.items;
  const { sections = sectionsFor(kind, items ?? []) } = template;
  if (kind === 'Note') return createNote(context, { discussionId: folderId, name, body: template.body });
  if (kind === 'WeatherForecast')
    return createWidget(context, {
      discussionId: folderId,
      input: { type: kind, name, metadata: template.metadata && JSON.stringify(template.metadata) },
    });
  const metadata = template.metadata && JSON.stringify(template.metadata);
  const list = createList(context, folderId, kind, { name, metadata });
  const sectioned = Object.entries(sections).flatMap(([section, texts]) => {
    const { id } = addSection(context.store, list.id, section);
    return texts.map((text) => ({ ...toItem(text), sectionId: id }));
  });
  const loose = (items ?? []).filter(
    (item) => !Object.values(sections).some((texts) => texts.includes(item)),
  );
  addItems(context, list, [...loose.map(toItem), ...sectioned]);
  return list;
}

/** Adds tools of the kinds that are named; naming none only puts the suggestions away, the guides for everybody. */
export function installSuggestedTools(context: Context, folderId: string, kinds: readonly string[]): void {
  openFolder(context, folderId);
  const membership = membershipOf(context, folderId);
  if (membership) context.store.table('memberships').update(membership.id, { seenSuggestedTools: true });
  context.store.table('folders').update(folderId, { educationVideos: [] });
  context.changed({ what: 'folder', folderId });
  for (const kind of kinds) {
    if (![...LIST_KINDS, 'Note', 'WeatherForecast'].includes(kind))
      throw new Error(`There is no tool "${kind}".`);
    addTool(context, folderId, { kind: kind as ToolTemplate['kind'], name: 'Untitled' });
  }
}
