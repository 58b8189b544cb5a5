import { changesOf, mixParts, packParts } from '@/core/texts/mixParts';

export const EMPTY = '<p><br></p>';

/** The addresses of pictures are signed anew now and then. */
export const unsigned = (body: string): string => body.replace(/(src="[^"?]*)\?[^"]*/g, '$1');

const isEmpty = (body: string) => body === '' || body === EMPTY;

const SPACE = String.raw`(?:\s|&nbsp;)+`;
const LETTERS = String.raw`(?:&(?!nbsp;)|[^\s<&])+`;
const STOPS = '[.,:!?]+';
/** Tags that may stand within a word. */
const INLINE = String.raw`</?(?:a|b|code|em|i|mark|s|span|strong|sub|sup|u)\b[^>]*>`;

/** What is taken or left as a whole: a word, a tag or a gap. */
const PARTS = new RegExp(`${LETTERS}(?:(?:${INLINE})+(?!${STOPS})${LETTERS})*|<[^>]*>|${SPACE}`, 'g');
const WORD_AND_STOPS = new RegExp(`^([^<].*[^.,:!?])(${STOPS})$`, 's');
const ONLY = (kind: string) => new RegExp(`^(?:${kind})$`);
const [isSpace, isStop, isInline] = [ONLY(SPACE), ONLY(STOPS), ONLY(INLINE)] as [RegExp, RegExp, RegExp];

const partsOf = (body: string): string[] =>
  (body.match(PARTS) ?? []).flatMap((part) => WORD_AND_STOPS.exec(part)?.slice(1) ?? [part]);

/** Puts parts into one text. Words that stood in two texts don't run together. */
function join(parts: readonly string[]): string {
  let text = '';
  let isWithinLine = false;
  for (const part of parts) {
    const isTag = part.startsWith('<');
    const isWord = !isTag && !isSpace.test(part);
    if (isWithinLine && isWord && !isStop.test(part)) text += ' ';
    if (!isInline.test(part)) isWithinLine = isWord;
    text += part;
  }
  return text;
}

/**
 * Puts what two people made of the text `before` into one. Where both have put other words for the same ones, both
 * stand there.
 */
export function mixTexts(before: string, mine: string, theirs: string): string {
  // Two texts that were begun on the same empty page stand below each other.
  if (isEmpty(before)) return isEmpty(theirs) ? mine : isEmpty(mine) ? theirs : mine + theirs;
  const mixed = mixParts(partsOf(before), partsOf(mine), partsOf(theirs), unsigned);
  return mixed ? join(mixed) : mine + theirs;
}

/** What somebody has written into a text. */
export function newWords(before: string, body: string): string {
  const { packed, unpack } = packParts([partsOf(before), partsOf(body)], unsigned);
  const { added, instead } = changesOf(packed[0] ?? '', packed[1] ?? '');
  const words = added.map((text, at) => join(unpack(`${text}${instead[at]}`))).join(' ');
  return words
    .replace(/(?:<[^>]*>|&nbsp;|\s)+/g, ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&amp;', '&')
    .trim();
}
