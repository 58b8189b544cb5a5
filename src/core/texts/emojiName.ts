// Two letters are a flag; a digit with its frame, a picture with skin tone, and pictures joined to one are one emoji.
const PICTURE = '\\p{Extended_Pictographic}(?:\\uFE0F|\\p{Emoji_Modifier})?[\\u{E0020}-\\u{E007F}]*';
const LEADING_EMOJI = new RegExp(
  `^(?:\\p{Regional_Indicator}{2}|[0-9#*]\\uFE0F?\\u20E3|${PICTURE}(?:\\u200D${PICTURE})*)`,
  'u',
);
const SUBSTITUTE = /^\w+_substitute_emoji(?= |$)/;

/** Folders and tools keep emoji, one blank and name in one text. */
export function extractEmojiFromName(text: string): { emoji: string; name: string } {
  const emoji = (LEADING_EMOJI.exec(text) ?? SUBSTITUTE.exec(text))?.[0] ?? '';
  return { emoji, name: emoji ? text.slice(emoji.length).replace(/^ /, '') : text };
}
