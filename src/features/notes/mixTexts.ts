import diff from 'fast-diff';

export const EMPTY = '<p><br></p>';

/** The addresses of pictures are signed anew now and then. */
export const unsigned = (body: string): string => body.replace(/(src="[^"?]*)\?[^"]*/g, '$1');

const isEmpty = (body: string) => body === '' || body === EMPTY;

/** What can't be divided. Each is one letter while texts are compared, of those that Unicode leaves free. */
const WHOLE = /<[^>]*>|&#?\w+;|[\uE000-\uF8FF]/g;
const FIRST_LETTER = 0xe000;

/** For each letter of the old text, and for its end, what the new one has before it, and whether it still has it. */
function changesOf(old: string, next: string) {
  const inserted = Array.from({ length: old.length + 1 }, () => '');
  const isKept = Array.from({ length: old.length }, () => true);
  let at = 0;
  for (const [kind, text] of diff(old, next)) {
    if (kind === diff.INSERT) inserted[at] += text;
    else {
      if (kind === diff.DELETE) isKept.fill(false, at, at + text.length);
      at += text.length;
    }
  }
  return { inserted, isKept };
}

/** Puts what two people made of the text `before` into one. */
export function mixTexts(before: string, mine: string, theirs: string): string {
  // Two texts that were begun on the same empty page stand below each other.
  if (isEmpty(before)) return isEmpty(theirs) ? mine : isEmpty(mine) ? theirs : mine + theirs;
  const letters = new Map<string, string>();
  const wholes: string[] = [];
  const pack = (body: string) =>
    body.replace(WHOLE, (whole) => {
      const known = letters.get(unsigned(whole));
      if (known) return known;
      const letter = String.fromCharCode(FIRST_LETTER + wholes.length);
      wholes.push(whole);
      letters.set(unsigned(whole), letter);
      return letter;
    });
  const old = pack(before);
  const [own, other] = [changesOf(old, pack(mine)), changesOf(old, pack(theirs))];
  let mixed = '';
  for (let at = 0; at <= old.length; at += 1) {
    mixed += `${own.inserted[at]}${other.inserted[at]}`;
    if (own.isKept[at] && other.isKept[at]) mixed += old[at];
  }
  return mixed.replace(/[\uE000-\uF8FF]/g, (letter) => wholes[letter.charCodeAt(0) - FIRST_LETTER] ?? letter);
}
