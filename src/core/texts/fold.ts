const LETTERS: Record<string, string> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  ł: 'l',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ı: 'i',
  ς: 'σ',
};
const LETTER = new RegExp(`[${Object.keys(LETTERS).join('')}]`, 'g');
/** Accents that stand alone, apostrophes and hyphens. */
const UNTYPED = /[\u0300-\u036f‘’ʼ´\u00ad‐‑]/g;

/**
 * A text as searches compare it with what people type, who leave out accents, capitals, apostrophes and hyphens:
 * "wifi" is "Wi-Fi", and "lodz" is "Łódź". Blanks stay.
 */
export function fold(text: string): string {
  let folded = text.toLowerCase();
  if (/[^\0-\x7f]/.test(folded))
    folded = folded
      .normalize('NFD')
      .replace(UNTYPED, '')
      .replace(LETTER, (letter) => LETTERS[letter] ?? letter);
  return /['`-]/.test(folded) ? folded.replace(/['`-]/g, '') : folded;
}

const lengths = new Map<string, number>();

function foldedLength(sign: string): number {
  const known = lengths.get(sign) ?? fold(sign).length;
  lengths.set(sign, known);
  return known;
}

/** For each letter of a folded text, where it stands in the text itself. */
export function foldedPlaces(text: string): number[] {
  const places: number[] = [];
  for (let place = 0; place < text.length; place += 1)
    for (let more = foldedLength(text.charAt(place)); more > 0; more -= 1) places.push(place);
  return places;
}
