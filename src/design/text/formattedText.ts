import { format, isSameDay, isValid, parseISO } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { snakeToCamelCase } from '@/core/texts/formatting';
import type { TextProps } from '../primitives/Text';

/** How a run may look. Whatever else the server names stays away from the text component. */
const LOOKS = [
  ...['variant', 'color', 'hexColor', 'fontWeight', 'fontFamily', 'italic', 'underline', 'fontSize'],
  ...['lineHeight', 'letterSpacing', 'textDecorationLine', 'textTransform'],
];

interface Segment {
  text?: unknown;
  date?: unknown;
  type?: unknown;
  allDay?: unknown;
  [look: string]: unknown;
}

export interface Run {
  words: string;
  look: Pick<TextProps, 'variant' | 'color' | 'fontWeight' | 'italic'>;
}

function readDate(date: unknown) {
  const read = typeof date === 'string' ? parseISO(date) : undefined;
  return read && isValid(read) ? read : undefined;
}

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return [];
  }
}

/** The runs of a text that the server formatted, or nothing when it isn't a list. */
export function readFormattedText(json: string): Run[] | undefined {
  const parsed = parse(json);
  if (!Array.isArray(parsed)) return undefined;
  const segments = snakeToCamelCase<(Segment | null)[]>(parsed).filter((segment) => segment !== null);
  const dateOf = (type: string) => readDate(segments.find((segment) => segment.type === type)?.date);
  const [start, end] = [dateOf('start'), dateOf('end')];
  const endsOnSameDay = start !== undefined && end !== undefined && isSameDay(start, end);

  return segments.map((segment) => {
    const date = readDate(segment.date);
    const day = endsOnSameDay && segment.type === 'end' ? 'atTime' : 'abbreviatedDayOfWeekMonthDayAtTime';
    const pattern = dateDisplayFormat[segment.allDay === true ? 'calendarDay' : day];
    return {
      words: segment.text ? String(segment.text) : date ? format(date, pattern) : '',
      look: Object.fromEntries(
        LOOKS.filter((key) => ['string', 'number', 'boolean'].includes(typeof segment[key])).map((key) => [
          key,
          segment[key],
        ]),
      ),
    };
  });
}
