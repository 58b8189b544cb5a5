import { LinkifyIt, type Match } from 'linkify-it';
import { phoneNumberRx } from './phoneNumberRx';

interface TextPart {
  text: string;
  /** Where a tap on this part leads. */
  link?: string;
}

const finder = new LinkifyIt({ fuzzyLink: true }).add('ftp:', null).add('//', null);

/** People leave the scheme out; phones open only safe pages. */
const addressOf = ({ schema, raw, url }: Match): string =>
  schema === '' && url.startsWith('http:') ? `https://${raw}` : url;

/** The first web address in a text, completed. */
export function findWebAddress(text: string): string | undefined {
  const match = finder.match(text)?.find(({ schema }) => schema !== 'mailto:');
  return match && addressOf(match);
}

function cutAt(text: string, found: readonly { start: number; end: number; link: string }[]): TextPart[] {
  let last = 0;
  const parts: TextPart[] = [];
  for (const { start, end, link } of found) {
    parts.push({ text: text.slice(last, start) }, { text: text.slice(start, end), link });
    last = end;
  }
  return [...parts, { text: text.slice(last) }].filter((part) => part.text);
}

function cutAtPhoneNumbers(text: string): TextPart[] {
  const found = [...text.matchAll(phoneNumberRx)].map(({ index, 0: match }) => ({
    start: index + match.length - match.trimStart().length,
    end: index + match.length,
    link: `tel://${match.replace(/[^+\d]/g, '')}`,
  }));
  return cutAt(text, found);
}

/** Divides a text at its web links, and what lies between them at its phone numbers. */
export function splitAtLinks(text: string): TextPart[] {
  const found = (finder.match(text) ?? []).map((match) => ({
    start: match.index,
    end: match.lastIndex,
    link: addressOf(match),
  }));
  return cutAt(text, found).flatMap((part) => (part.link ? part : cutAtPhoneNumbers(part.text)));
}
