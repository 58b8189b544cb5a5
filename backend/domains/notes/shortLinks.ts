import { randomBytes } from 'node:crypto';
import type { Context } from '../../context.ts';
import type { ShortLink } from '../../records.ts';
import type { Store } from '../../storage/store.ts';

/** Where short links are served, followed by the link's id. */
export const SHORT_LINKS = '/l/';

/** Links to pages, mail and telephones; anything else could run in the browser that follows it. */
const ALLOWED = ['http:', 'https:', 'mailto:', 'tel:'];

const toShortUrl = ({ baseUrl }: Context, { id, longUrl }: ShortLink) => ({
  id,
  longUrl,
  url: `${baseUrl}${SHORT_LINKS}${id}`,
});

export function createShortLink(context: Context, url: string) {
  if (!URL.canParse(url) || !ALLOWED.includes(new URL(url).protocol))
    throw new Error('This is no web address.');
  const links = context.store.table('shortLinks');
  const link = links.where('longUrl', url)[0];
  return toShortUrl(context, link ?? links.put({ id: randomBytes(8).toString('base64url'), longUrl: url }));
}

function find(store: Store, url: string): ShortLink | undefined {
  const id = url.includes(SHORT_LINKS) ? url.slice(url.lastIndexOf('/') + 1) : undefined;
  return store.table('shortLinks').get(id);
}

export function findShortLink(context: Context, url: string) {
  const link = find(context.store, url);
  return link && toShortUrl(context, link);
}

export function longUrlOf(store: Store, path: string): string | undefined {
  const link = find(store, path);
  return link && new URL(link.longUrl).href;
}
