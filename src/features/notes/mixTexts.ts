import diff from 'fast-diff';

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

/** For each part of the old text, and for its end, what the new one has there. */
function changesOf(old: string, next: string) {
  const [added, instead] = [0, 1].map(() => Array.from({ length: old.length + 1 }, () => '')) as [
    string[],
    string[],
  ];
  const isKept = [...old].map(() => true);
  let [at, gone, come] = [0, '', ''];
  for (const [kind, letters] of [...diff(old, next), [diff.EQUAL, ''] as const]) {
    if (kind === diff.DELETE) gone += letters;
    else if (kind === diff.INSERT) come += letters;
    else {
      (gone ? instead : added)[at] = come;
      isKept.fill(false, at, at + gone.length);
      at += gone.length + letters.length;
      [gone, come] = ['', ''];
    }
  }
  return { added, instead, isKept };
}

/** Codes that only count in pairs are left out. */
const letterOf = (index: number) => String.fromCharCode(index < 0xd800 ? index : index + 0x800);
const MOST_LETTERS = 0xf800;

/** Texts are compared part by part, each as one letter. */
function pack(...bodies: string[]) {
  const letters = new Map<string, string>();
  const parts = new Map<string, string>();
  const toLetter = (part: string) => {
    const known = letters.get(unsigned(part));
    if (known !== undefined) return known;
    const letter = letterOf(letters.size);
    letters.set(unsigned(part), letter);
    parts.set(letter, part);
    return letter;
  };
  const packed = bodies.map((body) => partsOf(body).map(toLetter).join(''));
  const unpack = (text: string) => join([...text].map((letter) => parts.get(letter) ?? ''));
  return { packed, unpack, isTooLong: letters.size > MOST_LETTERS };
}

/**
 * Puts what two people made of the text `before` into one. Where both have put other words for the same ones, both
 * stand there.
 */
export function mixTexts(before: string, mine: string, theirs: string): string {
  // Two texts that were begun on the same empty page stand below each other.
  if (isEmpty(before)) return isEmpty(theirs) ? mine : isEmpty(mine) ? theirs : mine + theirs;
  const { packed, unpack, isTooLong } = pack(before, mine, theirs);
  if (isTooLong) return mine + theirs;
  const [old, own, others] = packed as [string, string, string];
  const [here, there] = [changesOf(old, own), changesOf(old, others)];
  const both = (one = '', other = '') => (one === other ? one : one + other);
  let mixed = '';
  for (let at = 0; at <= old.length; at += 1) {
    mixed += both(here.added[at], there.added[at]) + both(here.instead[at], there.instead[at]);
    if (here.isKept[at] && there.isKept[at]) mixed += old[at];
  }
  return unpack(mixed);
}

/** What somebody has written into a text. */
export function newWords(before: string, body: string): string {
  const { packed, unpack } = pack(before, body);
  const { added, instead } = changesOf(packed[0] ?? '', packed[1] ?? '');
  const words = added.map((text, at) => unpack(`${text}${instead[at]}`)).join(' ');
  return words
    .replace(/(?:<[^>]*>|&nbsp;|\s)+/g, ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&amp;', '&')
    .trim();
}
