import { innerText } from 'domutils';
import { parseDocument } from 'htmlparser2';
import { isNode } from './schemaNode';

/** Where a page begins a new line. Some write a line feed as two letters. */
const BREAK =
  /<\/?(?:article|blockquote|br|dd|div|dt|h[1-6]|hr|li|ol|p|section|table|td|th|tr|ul)\b[^<>]*>|(?:\\r)?\\n/gi;

/** What is written of a value, whichever way schema.org lets authors write it. */
function writtenText(value: unknown): string {
  if (Array.isArray(value)) return value.map(writtenText).filter(Boolean).join(', ');
  if (isNode(value)) return writtenText(value.text ?? value.name ?? value.value ?? value['@value']);
  return String(value || '');
}

const showMarkup = (markup: string) => innerText(parseDocument(markup.replace(BREAK, '\n')).children);

/** The lines that a piece of a page shows. Nothing in it runs. */
export function readPageLines(value: unknown): string[] {
  // Many pages escape their markup twice.
  return showMarkup(showMarkup(writtenText(value)))
    .replace(/\bamp;/g, '')
    .replace(/\[caption.*?\[[ /]caption\]/g, '')
    .split(/[\r\n]+/)
    .map((line) => line.replace(/\s+/g, ' ').trim())
    .filter(Boolean);
}

export const stripHtml = (value: unknown): string => readPageLines(value).join(' ');
