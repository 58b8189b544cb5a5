import { expect, it } from 'vitest';
import { extractEmojiFromName } from './emojiName';

it.each([
  ['🌮 Dinner', '🌮', 'Dinner'],
  ['🇩🇰 Denmark', '🇩🇰', 'Denmark'],
  ['🏴󠁧󠁢󠁳󠁣󠁴󠁿 Scotland', '🏴󠁧󠁢󠁳󠁣󠁴󠁿', 'Scotland'],
  ['👩🏽‍🚀 Space camp', '👩🏽‍🚀', 'Space camp'],
  ['👨‍👩‍👧‍👦 Family', '👨‍👩‍👧‍👦', 'Family'],
  ['❤️Hearts', '❤️', 'Hearts'],
  ['1️⃣ First', '1️⃣', 'First'],
  ['3 weeks in June', '', '3 weeks in June'],
  ['tarvo_logo_substitute_emoji Welcome', 'tarvo_logo_substitute_emoji', 'Welcome'],
  [' Dinner', '', ' Dinner'],
  ['', '', ''],
])('splits %j', (text, emoji, name) => {
  expect(extractEmojiFromName(text)).toEqual({ emoji, name });
});
