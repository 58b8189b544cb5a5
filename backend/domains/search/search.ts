import type { Context } from '../../context.ts';
import { plainText } from '../../plainText.ts';
import type { Item, ListRecord } from '../../records.ts';
import type { ResolversParentTypes } from '../../types.generated.ts';
import { visible } from '../events/agenda.ts';
import { foldersOf } from '../folders/folders.ts';
import { toListItem } from '../lists/rows.ts';

type Result = ResolversParentTypes['SearchResult'];
type Texts = Record<string, string | null | undefined>;

const DAY = 24 * 60 * 60 * 1000;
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

interface Dated {
  occurringOn?: string | null;
  startDate?: string | null;
  endingOn?: string | null;
  endDate?: string | null;
}

interface Found {
  rank: number;
  /** Of what has a day. */
  time: number | undefined;
  isOver: boolean;
  make: () => Result;
}

/** What has no day, what comes next, and then what is over, from the latest back through the years. */
const byUse = (a: Found, b: Found): number =>
  a.rank - b.rank ||
  Number(a.isOver) - Number(b.isOver) ||
  (a.isOver ? (b.time ?? 0) - (a.time ?? 0) : (a.time ?? 0) - (b.time ?? 0));

export function search(context: Context, term: string): Result[] {
  const { store } = context;
  const now = context.now().getTime();
  const match = matcher(term);
  const found: Found[] = [];
  const add = <T extends object>(texts: Texts, toResult: () => T, dates: Dated = {}) => {
    const hit = match(texts);
    const start = dates.occurringOn ?? dates.startDate;
    const end = dates.endingOn ?? dates.endDate;
    const time = start ? Date.parse(start) : undefined;
    if (hit)
      found.push({
        rank: hit.rank,
        time,
        isOver: time !== undefined && (end ? Date.parse(end) : time + DAY) < now,
        make: () => ({ ...toResult(), highlights: hit.highlights() }) as unknown as Result,
      });
  };
  const typed = <T extends object>(__typename: string, record: T) => ({ ...record, __typename });

  for (const folder of foldersOf(context)) {
    add({ name: folder.name, description: folder.description }, () => typed('Discussion', folder));
    for (const list of store.table('lists').where('folderId', folder.id)) {
      add({ name: list.name }, () => list);
      for (const item of store.table('items').where('listId', list.id))
        add(textsOf(item), () => itemResult(context, list, item), datesOf(list, item));
      for (const schedule of store.table('schedules').where('listId', list.id))
        add(textsOf(schedule), () => typed('TaskSchedule', schedule));
    }
    for (const note of store.table('notes').where('folderId', folder.id))
      add({ name: note.name, body: plainText(note.body) }, () => note);
  }
  for (const event of visible(context, 'events'))
    add(textsOf(event), () => typed('DailyPlanItem', event), event);
  for (const series of visible(context, 'eventSeries'))
    add(textsOf(series), () => typed('UserFamilyDuty', series));
  return found
    .sort(byUse)
    .slice(0, MOST)
    .map(({ make }) => make());
}

/** A to-do that is late is still to be done, and what is ticked off is over. */
const datesOf = ({ kind }: ListRecord, item: Item): Dated =>
  item.completedAt
    ? { occurringOn: item.completedAt, endingOn: item.completedAt }
    : kind === 'TaskList'
      ? {}
      : item;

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
