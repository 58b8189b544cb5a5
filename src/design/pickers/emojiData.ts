import type { EmojiRecord } from '@/core/state/settingsDefaults';
import { emojiLines } from './emojiLines';

export interface EmojiCategory {
  name: string;
  /** Shown on its tab. */
  symbol: string;
  subset: readonly EmojiRecord[];
}

const subsets: Record<string, EmojiRecord[]> = {};
let subset: EmojiRecord[] = [];
for (const line of emojiLines.split('\n')) {
  if (line.startsWith('# ')) {
    subset = [];
    subsets[line.slice(2)] = subset;
  } else {
    const [unified = '', words = '', name = ''] = line.split('|');
    subset.push({ unified, short_names: words.split(' '), name });
  }
}

/** Every emoji there is to choose from, in the order shown. */
export const sortedFilteredEmojis: readonly EmojiRecord[] = Object.values(subsets).flat();

const category = (name: string, symbol: string): EmojiCategory => ({
  name,
  symbol,
  subset: subsets[name] ?? [],
});

export const EMOJI_CATEGORIES = {
  all: category('All emoji', '🌈'),
  history: category('Recently used', '🕒'),
  smileys: category('Smileys & Emotion', '😀'),
  people: category('People & Body', '👋'),
  nature: category('Animals & Nature', '🐻'),
  food: category('Food & Drink', '🍎'),
  travel: category('Travel & Places', '🚗'),
  activities: category('Activities', '⚽'),
  objects: category('Objects', '💡'),
  symbols: category('Symbols', '💜'),
  flags: category('Flags', '🏁'),
};

export type EmojiCategoryKey = keyof typeof EMOJI_CATEGORIES;

export const charFromEmojiObject = ({ unified }: EmojiRecord): string =>
  String.fromCodePoint(...unified.split('-').map((code) => Number.parseInt(code, 16)));
