export const vulgarFractionToAsciiMap: Readonly<Record<string, string>> = {
  '¼': '1/4',
  '½': '1/2',
  '¾': '3/4',
  '⅐': '1/7',
  '⅑': '1/9',
  '⅒': '1/10',
  '⅓': '1/3',
  '⅔': '2/3',
  '⅕': '1/5',
  '⅖': '2/5',
  '⅗': '3/5',
  '⅘': '4/5',
  '⅙': '1/6',
  '⅚': '5/6',
  '⅛': '1/8',
  '⅜': '3/8',
  '⅝': '5/8',
  '⅞': '7/8',
  '⅟': '1/',
};

export const rxVulgarFraction = new RegExp(`[${Object.keys(vulgarFractionToAsciiMap).join('')}]`);

export const vulgarFractionToString = (value: string | number): string =>
  String(value)
    .replace(rxVulgarFraction, (fraction, at: number, text: string) =>
      [/\d/.test(text.charAt(at - 1)) ? ' ' : '', vulgarFractionToAsciiMap[fraction]].join(''),
    )
    .replace('\u2044', '/')
    .trim();
