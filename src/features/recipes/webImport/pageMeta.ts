import { getElementsByTagName } from 'domutils';
import type { parseDocument } from 'htmlparser2';

export type Page = ReturnType<typeof parseDocument>;

type Mark = readonly [attribute: string, value: string];

/** The content of the first mark under which a page gives one. */
function readMeta(page: Page, marks: readonly Mark[]): string | undefined {
  const elements = getElementsByTagName('meta', page);
  return marks
    .map(
      ([attribute, value]) => elements.find(({ attribs }) => attribs[attribute] === value)?.attribs.content,
    )
    .find(Boolean);
}

export const getDefaultName = (page: Page): string =>
  readMeta(page, [
    ['name', 'title'],
    ['property', 'og:title'],
    ['name', 'twitter:title'],
  ])
    ?.split('|')[0]
    ?.trim() ?? '';

export const getDefaultDescription = (page: Page): string =>
  readMeta(page, [
    ['name', 'description'],
    ['property', 'og:description'],
    ['name', 'twitter:description'],
  ])
    ?.replaceAll('\n', ' ')
    .trim() ?? '';

export const getDefaultImage = (page: Page): string | undefined =>
  readMeta(page, [
    ['property', 'og:image'],
    ['name', 'og:image'],
    ['itemprop', 'image'],
  ]);
