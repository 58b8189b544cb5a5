import { randomUUID } from 'node:crypto';
import { openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Folder, ListRecord, Tool } from '../../records.ts';
import type { StackItemTypeEnum } from '../../types.generated.ts';
import { folderTemplates } from '../folders/templateTable.ts';
import { addTool, sectionsFor, type ToolTemplate, toItem, upperFirst } from '../folders/toolTemplate.ts';
import { addItems } from '../lists/items.ts';
import { sectionNamed } from '../lists/sections.ts';
import { toFields } from '../recipes/knownRecipes.ts';
import { toolChanged } from '../tools/tools.ts';
import { findMeals, subjectOf, toHtmlList, topicOf, usualItems, writeItems, writeNote } from './generator.ts';
import { subjects } from './subjects.ts';

/** Writes what a prompt asks for into a tool. */
export function fillTool(context: Context, tool: Tool, prompt: string): void {
  const { store } = context;
  if (tool.kind === 'Note') {
    const change = { body: tool.body + writeNote(prompt), version: tool.version + 1, editedById: null };
    store.table('notes').update(tool.id, change);
  } else if (tool.kind === 'MealPlan') suggestMeals(context, tool, prompt);
  else if (tool.kind === 'TaskList' || tool.kind === 'CheckList' || tool.kind === 'ShoppingList') {
    const texts = writeItems(prompt, tool.kind);
    const shelves = sectionsFor(tool.kind, texts);
    const sectionId = (text: string) => {
      const shelf = Object.keys(shelves).find((name) => shelves[name]?.includes(text));
      return sectionNamed(store, tool.id, shelf);
    };
    addItems(
      context,
      tool,
      texts.map((text) => ({ ...toItem(text), sectionId: sectionId(text) })),
    );
  }
  toolChanged(context, tool.id);
}

function suggestMeals({ store }: Context, list: ListRecord, prompt: string): void {
  const pending = store.table('pendingRecipes');
  const known = new Set([
    ...pending.where('listId', list.id).map(({ name }) => name),
    ...store
      .table('items')
      .where('listId', list.id)
      .map(({ name }) => name),
  ]);
  const { numberOfAdults = 2, numberOfChildren = 2 } = list.preference ?? {};
  for (const recipe of findMeals(prompt, list.preference, known))
    pending.put({
      id: randomUUID(),
      listId: list.id,
      name: recipe.name,
      recipe: toFields(recipe, numberOfAdults + numberOfChildren || 4),
    });
}

/** What helps with anything that has no template of its own. */
const projectTools: readonly ToolTemplate[] = [
  { kind: 'TaskList', name: 'To-dos', items: [] },
  { kind: 'EventList', name: 'Dates' },
  { kind: 'CheckList', name: 'What we need', items: [] },
  { kind: 'Note', name: 'Notes' },
];

/** Gives a folder that was made from a prompt its name and its tools. */
export function fillFolder(
  context: Context,
  { id, aiToolsCreatedAt: filledAt }: Folder,
  prompt: string,
): void {
  // A request that was sent twice made one folder, which gets its tools once.
  if (filledAt) return;
  const { store, now } = context;
  const subject = subjectOf(prompt);
  const template = folderTemplates.find((entry) => entry.id === subject?.template);
  const own = toItem(prompt.trim());
  const name = upperFirst(topicOf(own.name) || template?.name || 'New folder');
  for (const tool of template?.tools ?? projectTools) {
    // What a template's other lists hold fits their names.
    const isWritten = tool.items && (tool.kind === 'TaskList' || (subject && !template));
    const items = isWritten ? usualItems(prompt, tool.kind as 'TaskList') : tool.items;
    const description = tool.description ?? `${tool.name || 'Forecast'} for: ${name}`;
    addTool(context, id, {
      ...tool,
      items,
      description,
      body: tool.body ?? (subject && toHtmlList(subject.note)),
    });
  }
  const emoji = own.emoji ?? template?.emoji ?? subject?.emoji ?? '💬';
  const aiToolsCreatedAt = now().toISOString();
  store.table('folders').update(id, { name: `${emoji} ${name}`, description: prompt, aiToolsCreatedAt });
  context.changed({ what: 'folder', folderId: id });
}

/** Prompts that suit a folder, to start from. */
export function suggestPrompts(context: Context, folderId: string, kind: StackItemTypeEnum) {
  const { name, description } = openFolder(context, folderId);
  const subject = subjectOf(`${name} ${description}`) ?? subjects.find(({ template }) => template === 'home');
  const what = { TaskList: 'to-do list', CheckList: 'checklist', ShoppingList: 'shopping list' }[
    kind as string
  ];
  return (subject?.prompts ?? []).map((body) => ({ header: `Tip to start your ${what ?? 'note'}`, body }));
}
