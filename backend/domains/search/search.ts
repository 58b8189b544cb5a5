import { fold, foldedPlaces } from '../../../src/core/texts/fold.ts';
import type { Context } from '../../context.ts';
import { DAY } from '../../dates/dates.ts';
import { checkTime } from '../../graphql/timeLimit.ts';
import { plainText } from '../../plainText.ts';
import type { Item, ListRecord } from '../../records.ts';
import { type TypedWords, typedWords } from '../../typedWords.ts';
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

/** What is shown of a text: its words that hold what was typed are marked whole, as the app sets a blank after each. */
function marked(text: string, { pattern }: TypedWords): string {
  const isLong = text.length > AROUND * 4;
  const first = isLong ? (foldedPlaces(text)[fold(text).search(pattern)] ?? 0) : 0;
  const from = first > AROUND * 2 ? first - AROUND : 0;
  const part = isLong ? text.slice(from, from + AROUND * 4) : text;
  const places = foldedPlaces(part);
  let shown = from ? '…' : '';
  let end = 0;
  for (const { 0: words, index } of fold(part).matchAll(new RegExp(`\\S*(?:${pattern.source})\\S*`, 'gu'))) {
    const start = index ? (places[index - 1] ?? 0) + 1 : 0;
    shown += part.slice(end, start);
    end = places[index + words.length] ?? part.length;
    shown += `<em>${part.slice(start, end)}</em>`;
  }
  return `${shown}${part.slice(end)}${isLong ? '…' : ''}`;
}

/** Finds texts in which every word of a term stands. */
function matcher(term: string): (read: () => Texts) => Match | undefined {
  const typed = typedWords(term);
  const { words, areIn, pattern } = typed;
  if (words.length === 0) return () => undefined;
  return (read) => {
    const texts = read();
    if (!areIn(fold(Object.values(texts).join('\n')))) return undefined;
    // The name of a folder begins with its emoji.
    const name = fold(texts.name ?? '').replace(/^[^\p{L}\p{N}]+/u, '');
    const rank = name.startsWith(words.join(' ')) ? 0 : areIn(name) ? 1 : 2;
    const highlights = () => {
      checkTime();
      // Read again: until all are found, the long ones would fill the memory.
      const found = Object.entries(read()).filter(
        ([field, text]) => text && (field === 'name' || fold(text).search(pattern) >= 0),
      );
      return JSON.stringify(
        Object.fromEntries(found.map(([field, text]) => [field, marked(text ?? '', typed)])),
      );
    };
    return { rank, highlights };
  };
}

interface Dated {
  occurringOn?: string | null;
  startDate?: string | null;
  endingOn?: string | null;
  endDate?: string | null;
  /** What was done again and again has it in common. */
  chore?: string;
}

interface Found {
  rank: number;
  chore: string | undefined;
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

/** A copy would read the long fields of a record. */
const withMore = <T extends object, More extends object>(record: T, more: More): T & More =>
  Object.assign(Object.create(record), more);

export function search(context: Context, term: string): Result[] {
  const { store } = context;
  const now = context.now().getTime();
  const match = matcher(term);
  const found: Found[] = [];
  const add = <T extends object>(read: () => Texts, toResult: () => T, dates: Dated = {}) => {
    checkTime();
    const hit = match(read);
    const start = dates.occurringOn ?? dates.startDate;
    const end = dates.endingOn ?? dates.endDate;
    const time = start ? Date.parse(start) : undefined;
    if (hit)
      found.push({
        rank: hit.rank,
        chore: dates.chore,
        time,
        isOver: time !== undefined && (end ? Date.parse(end) : time + DAY) < now,
        make: () => withMore(toResult(), { highlights: hit.highlights() }) as unknown as Result,
      });
  };
  const typed = <T extends object>(__typename: string, record: T) => withMore(record, { __typename });

  for (const folder of foldersOf(context)) {
    add(
      () => ({ name: folder.name, description: folder.description }),
      () => typed('Discussion', folder),
    );
    for (const list of store.table('lists').where('folderId', folder.id)) {
      add(
        () => ({ name: list.name }),
        () => list,
      );
      for (const item of store.table('items').where('listId', list.id))
        add(
          () => textsOf(item),
          () => itemResult(context, list, item),
          datesOf(list, item),
        );
      for (const schedule of store.table('schedules').where('listId', list.id))
        add(
          () => textsOf(schedule),
          () => typed('TaskSchedule', schedule),
        );
    }
    for (const note of store.table('notes').where('folderId', folder.id))
      add(
        () => ({ name: note.name, body: plainText(note.body) }),
        () => note,
      );
  }
  for (const event of visible(context, 'events'))
    add(
      () => textsOf(event),
      () => typed('DailyPlanItem', event),
      event,
    );
  for (const series of visible(context, 'eventSeries'))
    add(
      () => textsOf(series),
      () => typed('UserFamilyDuty', series),
    );
  return mostUseful(found).map(({ make }) => make());
}

/** A chore counts once, with the last day on which it was done, and what is over gives way to all else. */
function mostUseful(found: Found[]): Found[] {
  const chores = new Set<string>();
  const isNew = ({ chore }: Found) => !chore || (!chores.has(chore) && chores.add(chore));
  return found
    .sort(byUse)
    .filter(isNew)
    .sort((a, b) => Number(a.isOver) - Number(b.isOver))
    .slice(0, MOST)
    .sort(byUse);
}

/** A to-do that is late is still to be done, and what is ticked off is over. */
const datesOf = ({ kind }: ListRecord, item: Item): Dated =>
  item.completedAt
    ? {
        occurringOn: item.completedAt,
        endingOn: item.completedAt,
        chore: item.scheduleId ?? `${item.listId} ${item.name}`,
      }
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
