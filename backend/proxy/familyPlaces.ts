import { folderIdsOf } from '../access.ts';
import type { Context } from '../context.ts';
import { visible } from '../domains/events/agenda.ts';
import { nameFinder } from '../typedWords.ts';

const MOST = 5;

/** Where the events and to-dos that a person can see take place, as far as a text names it; the latest first. */
export function familyPlaces(context: Context, text: string): string[] {
  const { store } = context;
  if (!text.trim()) return [];
  const isFound = nameFinder(text);
  const todos = [...folderIdsOf(context, context.viewer.id)].flatMap((folderId) => [
    ...store.table('items').where('folderId', folderId),
    ...store.table('schedules').where('folderId', folderId),
  ]);
  const places = [...visible(context, 'events'), ...visible(context, 'eventSeries'), ...todos]
    .filter(({ location }) => location && isFound(location))
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt))
    .map(({ location }) => location ?? '');
  return [...new Set(places)].slice(0, MOST);
}
