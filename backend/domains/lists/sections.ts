import { randomUUID } from 'node:crypto';
import { ifOpen, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { ListRecord, SectionRecord } from '../../records.ts';
import type { Store } from '../../storage/store.ts';
import type { CreateSectionInput, EditSectionInput } from '../../types.generated.ts';
import { endSchedule } from '../tasks/endSchedule.ts';
import { toolChanged } from '../tools/tools.ts';
import { deleteItem } from './items.ts';
import { sectionsOf } from './rows.ts';
import { shelfFor } from './shoppingCatalogue.ts';

/** Adds a section at a place among the list's sections, at the end when none is named. */
export function addSection(store: Store, listId: string, name: string, place?: number): SectionRecord {
  const section = { id: randomUUID(), listId, name: name.trim(), position: 0 };
  const sections = sectionsOf(store, listId);
  return arrange(store, sections.toSpliced(place ?? sections.length, 0, section), section.id);
}

export function createSection(context: Context, { listId, name }: CreateSectionInput): SectionRecord {
  const list = openList(context, listId);
  if (!name.trim()) throw new Error('Type a name first.');
  const section = addSection(context.store, listId, name, 0);
  toolChanged(context, list.id);
  return section;
}

/** The section of that name, made when the list has none; no name stands for no section. */
export function sectionNamed(store: Store, listId: string, name: string | null | undefined): string | null {
  const sectionName = name?.trim();
  if (!sectionName) return null;
  const same = (section: SectionRecord) =>
    section.name.toLocaleLowerCase() === sectionName.toLocaleLowerCase();
  return (sectionsOf(store, listId).find(same) ?? addSection(store, listId, sectionName)).id;
}

/** Where something that was typed belongs in a shopping list, once the list has that shelf. */
export function sectionFor(store: Store, { id, kind }: ListRecord, name: string): string | null {
  const shelf = kind === 'ShoppingList' && shelfFor(name);
  return sectionsOf(store, id).find((section) => section.name === shelf)?.id ?? null;
}

/** The section, when it is one of the list's. What moves to another list leaves its section behind. */
export const sectionIn = (store: Store, listId: string, id: string | null): string | null =>
  store.table('sections').get(id)?.listId === listId ? id : null;

export function editSection(context: Context, { id, name, position }: EditSectionInput): SectionRecord {
  const { store } = context;
  const section = openSection(context, id);
  const renamed = name?.trim() ? { ...section, name: name.trim() } : section;
  const others = sectionsOf(store, section.listId).filter((entry) => entry.id !== id);
  toolChanged(context, section.listId);
  store.table('sections').put(renamed);
  return arrange(store, others.toSpliced(position ?? section.position, 0, renamed), id);
}

/** Deletes a section, with its items or without. */
export function destroySection(context: Context, id: string, withItems: boolean): void {
  const { store } = context;
  const { listId } = openSection(context, id);
  const isInside = ({ sectionId }: { sectionId: string | null }) => sectionId === id;
  for (const item of store.table('items').where('listId', listId).filter(isInside)) {
    if (withItems) deleteItem(store, item);
    else store.table('items').update(item.id, { sectionId: null });
  }
  for (const schedule of store.table('schedules').where('listId', listId).filter(isInside)) {
    if (withItems) endSchedule(context, schedule.id);
    else store.table('schedules').update(schedule.id, { sectionId: null });
  }
  store.table('sections').delete(id);
  arrange(store, sectionsOf(store, listId), id);
  toolChanged(context, listId);
}

function openSection(context: Context, id: string): SectionRecord {
  const section = context.store.table('sections').get(id);
  openList(context, section?.listId);
  return section as SectionRecord;
}

export function findSection(context: Context, id: string): SectionRecord | undefined {
  const section = context.store.table('sections').get(id);
  return ifOpen(context, context.store.table('lists').get(section?.listId)) && section;
}

function arrange(store: Store, sections: SectionRecord[], id: string): SectionRecord {
  const table = store.table('sections');
  sections.forEach((section, position) => {
    if (section.position !== position || !table.get(section.id)) table.put({ ...section, position });
  });
  return table.get(id) as SectionRecord;
}
