import type { ColorName } from '@/design/theme/styleInputs';
import type { FontWeight } from '@/design/theme/variants';

export interface FormattedTextSegment {
  text: string;
  color?: ColorName;
  fontWeight?: FontWeight;
}

/** The title first, then the details. */
export type DisplayData = Record<string, FormattedTextSegment[]>;

const MARK = '<em>';
const END = '</em>';

function segmentsOf(text: string): FormattedTextSegment[] {
  const segments: FormattedTextSegment[] = [];
  let rest = text;
  while (rest) {
    const start = rest.indexOf(MARK);
    const end = rest.indexOf(END, start);
    if (start < 0 || end < 0) {
      segments.push({ text: rest.replaceAll(MARK, '').replaceAll(END, '') });
      break;
    }
    segments.push(
      { text: rest.slice(0, start) },
      { text: rest.slice(start + MARK.length, end), color: 'ctaPrimaryText', fontWeight: 'bold' },
    );
    rest = rest.slice(end + END.length);
  }
  return segments
    .filter((segment) => segment.text)
    .map((segment) => ({ ...segment, text: segment.text.trim() }));
}

export function convertSearchHighlightsToAPIFormattedText(
  highlights: string | null | undefined,
): DisplayData {
  try {
    const fields: unknown = JSON.parse(highlights ?? '{}');
    if (typeof fields !== 'object' || fields === null) return {};
    return Object.fromEntries(
      Object.entries(fields).flatMap(([field, text]) =>
        typeof text === 'string' ? [[field, segmentsOf(text)]] : [],
      ),
    );
  } catch {
    return {};
  }
}

/** Lays what was found over the plain fields, in their places. */
export function displayDataOf(
  base: Record<string, string | null | undefined>,
  highlights: string | null | undefined,
): DisplayData {
  const plain = Object.entries(base).flatMap(([field, text]) => (text ? [[field, [{ text }]] as const] : []));
  return { name: [], ...Object.fromEntries(plain), ...convertSearchHighlightsToAPIFormattedText(highlights) };
}
