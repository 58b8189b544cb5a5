interface Line {
  /** Its place in the text, empty lines counted. */
  id: string;
  isSection: boolean;
  text: string;
}

/** "(14 oz) can tomatoes (diced)" only begins and ends with brackets. */
const TWO_BRACKETS = /^\([^(]*\).*\([^)]*\)$/;

/** A line that stands in brackets as a whole is the title of a section. */
export function readLines(text: string | null | undefined): Line[] {
  const lines = (text ?? '').split('\n\n').flatMap((paragraph) => paragraph.split('\n'));
  return lines
    .map((line, index) => {
      const words = line.trim();
      const isSection = words.startsWith('(') && words.endsWith(')') && !TWO_BRACKETS.test(words);
      return { id: String(index), isSection, text: isSection ? words.slice(1, -1) : words };
    })
    .filter((line) => line.text);
}

export const writeLines = (lines: readonly string[]): string => lines.join('\n\n');

export const writeSection = (title: string): string => `(${title})`;
