import type { Context } from '../../context.ts';
import { plainText } from '../../plainText.ts';
import type { Item, ListRecord } from '../../records.ts';
import type { ResolversParentTypes } from '../../types.generated.ts';
import { visible } from '../events/agenda.ts';
import { foldersOf } from '../folders/folders.ts';
import { toListItem } from '../lists/rows.ts';

type Result = ResolversParentTypes['SearchResult'];
type Texts = Record<string, string | null | undefined>;

const MOST = 100;
/** How much of a long text is shown on both sides of a match. */
const AROUND = 60;

interface Match {
  /** Worked out for what is shown only. */
  highlights: () => string;
  /** 0 for the best ones. */
  rank: number;
}

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Without accents and in one kind of apostrophe, each sign in its place. */
function fold(text: string): string {
  const plain = text.replace(/[‘’ʼ´`]/g, "'").toLowerCase();
  const folded = plain.replace(/[^\0-\x7f]/g, (sign) => sign.normalize('NFD').charAt(0));
  return folded.length === text.length ? folded : text.toLowerCase();
}

/** Finds texts in which every word of a term stands somewhere, and marks the words. */
function matcher(term: string): (texts: Texts) => Match | undefined {
  const words = fold(term.normalize()).split(/\s+/).filter(Boolean);
  if (words.length === 0) return () => undefined;
  const any = words.map(literally).join('|');
  const pattern = new RegExp(any, 'gu');
  // The app sets a blank after each mark.
  const wholeWords = new RegExp(`\\S*(?:${any})\\S*`, 'gu');
  const markAll = (text: string) => {
    let marked = '';
    let end = 0;
    for (const { 0: word, index } of fold(text).matchAll(wholeWords)) {
      marked += `${text.slice(end, index)}<em>${text.slice(index, index + word.length)}</em>`;
      end = index + word.length;
    }
    return marked + text.slice(end);
  };
  const mark = (text: string) => {
    const first = fold(text).search(pattern);
    const from = first > AROUND * 2 ? first - AROUND : 0;
    const part = text.length > AROUND * 4 ? text.slice(from, from + AROUND * 4) : text;
    return markAll(part === text ? part : `${from ? '…' : ''}${part}…`);
  };
  return (texts) => {
    const all = fold(Object.values(texts).join('\n'));
    if (!words.every((word) => all.includes(word))) return undefined;
    const name = fold(texts.name ?? '');
    const rank = name.startsWith(words.join(' ')) ? 0 : words.every((word) => name.includes(word)) ? 1 : 2;
    const highlights = () => {
      const found = Object.entries(texts).filter(
        ([field, text]) => text && (field === 'name' || fold(text).search(pattern) >= 0),
      );
      return JSON.stringify(Object.fromEntries(found.map(([field, text]) => [field, mark(text ?? '')])));
    };
    return { rank, highlights };
  };
}

export function search(context: Context, term: string): Result[] {
  const { store } = context;
  const match = matcher(term);
  const found: { rank: number; make: () => Result }[] = [];
  const add = <T extends object>(texts: Texts, toResult: () => T) => {
    const hit = match(texts);
    if (hit)
      found.push({
        rank: hit.rank,
        make: () => ({ ...toResult(), highlights: hit.highlights() }) as unknown as Result,
      });
  };
  const typed = <T extends object>(__typename: string, record: T) => ({ ...record, __typename });

  for (const folder of foldersOf(context)) {
    add({ name: folder.name, description: folder.description }, () => typed('Discussion', folder));
    for (const list of store.table('lists').where('folderId', folder.id)) {
      add({ name: list.name }, () => list);
      for (const item of store.table('items').where('listId', list.id))
        add(textsOf(item), () => itemResult(context, list, item));
      for (const schedule of store.table('schedules').where('listId', list.id))
        add(textsOf(schedule), () => typed('TaskSchedule', schedule));
    }
    for (const note of store.table('notes').where('folderId', folder.id))
      add({ name: note.name, body: plainText(note.body) }, () => note);
  }
  for (const event of visible(context, 'events')) add(textsOf(event), () => typed('DailyPlanItem', event));
  for (const series of visible(context, 'eventSeries'))
    add(textsOf(series), () => typed('UserFamilyDuty', series));
  return found
    .sort((a, b) => a.rank - b.rank)
    .slice(0, MOST)
    .map(({ make }) => make());
}

const textsOf = (record: {
  name: string;
  description: string | null;
  location: string | null;
  recipe?: Item['recipe'];
}) => ({
  name: record.name,
  location: record.location,
  description: record.description,
  ingredients: record.recipe?.ingredients,
});

function itemResult(context: Context, { kind }: ListRecord, item: Item): object {
  if (kind === 'TaskList') return { ...item, __typename: 'Tasks' };
  if (kind === 'RecipeCollection') return { ...item, __typename: 'RecipeListItem' };
  return toListItem(context, { item });
}
