// A note names pictures and short links of this service. Each device reaches it by another name, and signatures end: so
// they are kept without both, and written anew for whoever reads them.
import { openUpload } from '../../access.ts';
import type { Context } from '../../context.ts';
import { OBJECTS, objectUrl, signedUrl } from '../../files/files.ts';
import { SHORT_LINKS } from './shortLinks.ts';

const STORAGE = OBJECTS.replaceAll('.', '\\.');
const ATTRIBUTE = '(?<=(?:src|href)=")';
const FOREIGN = new RegExp(`${ATTRIBUTE}https?://[^/"]+(?=${STORAGE}|${SHORT_LINKS}[\\w-]+")`, 'g');
const SIGNED = new RegExp(`${ATTRIBUTE}(${STORAGE}[^"?]+)\\?[^"]*`, 'g');
const OWN = new RegExp(`${ATTRIBUTE}(${STORAGE}|${SHORT_LINKS})([^"]+)`, 'g');

export const toKeep = (body: string): string => body.replace(FOREIGN, '').replace(SIGNED, '$1');

export const toRead = (context: Context, body: string): string =>
  toKeep(body).replace(OWN, (_, place: string, name: string) => {
    if (place === SHORT_LINKS) return `${context.baseUrl}${SHORT_LINKS}${name}`;
    const key = decodeURIComponent(name);
    const address = openUpload(context, key) ? signedUrl(context, key) : objectUrl(context, key);
    return address.replaceAll('&', '&amp;');
  });
