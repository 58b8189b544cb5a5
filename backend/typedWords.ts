import { fold } from '../src/core/texts/fold.ts';

export interface TypedWords {
  words: readonly string[];
  /** Finds any of them in a folded text. */
  pattern: RegExp;
  /** Whether a folded text holds all of them. */
  areIn: (folded: string) => boolean;
}

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** "icecream" also finds "ice cream", but "anna" no "plan nap". */
function inParts(word: string): string[] {
  if (!/^\p{L}{4,}$/u.test(word)) return [];
  return [`(?<![\\p{L}\\p{N}])${[...word].join(' ?')}(?:e?s)?(?![\\p{L}\\p{N}])`];
}

/** What people have typed into a search, word by word. */
export function typedWords(text: string): TypedWords {
  const words = fold(text).split(/\s+/).filter(Boolean);
  const wanted = words.map((word) => ({
    word,
    parts: inParts(word).map((source) => new RegExp(source, 'u')),
  }));
  return {
    words,
    pattern: new RegExp(words.flatMap((word) => [literally(word), ...inParts(word)]).join('|'), 'gu'),
    areIn: (folded) =>
      wanted.every(({ word, parts }) => folded.includes(word) || parts.some((part) => part.test(folded))),
  };
}

/** Whether names hold what people have typed; without a word, all do. */
export function nameFinder(typed: string): (name: string | null | undefined) => boolean {
  const { areIn } = typedWords(typed);
  return (name) => areIn(fold(name ?? ''));
}
