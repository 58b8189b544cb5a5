import diff from 'fast-diff';

/** For each part of the old text, and for its end, what the new one has there. */
export function changesOf(old: string, next: string) {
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

/** Lists are compared part by part, each as one letter. Parts of one name are the same. */
export function packParts(lists: readonly (readonly string[])[], nameOf = (part: string) => part) {
  const letters = new Map<string, string>();
  const parts = new Map<string, string>();
  const toLetter = (part: string) => {
    const known = letters.get(nameOf(part));
    if (known !== undefined) return known;
    const letter = letterOf(letters.size);
    letters.set(nameOf(part), letter);
    parts.set(letter, part);
    return letter;
  };
  const packed = lists.map((list) => list.map(toLetter).join(''));
  const unpack = (text: string) => [...text].map((letter) => parts.get(letter) ?? '');
  return { packed, unpack, isTooLong: letters.size > MOST_LETTERS };
}

/**
 * Puts what two people made of a list of words or lines into one. Where both have put others for the same ones, both stand
 * there. Gives nothing for more than can be compared.
 */
export function mixParts(
  before: readonly string[],
  mine: readonly string[],
  theirs: readonly string[],
  nameOf?: (part: string) => string,
): string[] | undefined {
  const { packed, unpack, isTooLong } = packParts([before, mine, theirs], nameOf);
  if (isTooLong) return undefined;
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
