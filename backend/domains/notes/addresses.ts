// A note names pictures and short links of this service. Each device reaches it by another name, and signatures end: so
// they are kept without both, and written anew for whoever reads them.
import { openUpload } from '../../access.ts';
import type { Context } from '../../context.ts';
import { OBJECTS, objectUrl, signedUrl } from '../../files/files.ts';
import type { NoteRecord } from '../../records.ts';
import { SHORT_LINKS } from './shortLinks.ts';

const STORAGE = OBJECTS.replaceAll('.', '\\.');
const ATTRIBUTE = '(?<=(?:src|href)=")';
const FOREIGN = new RegExp(`${ATTRIBUTE}https?://[^/"]+(?=${STORAGE}|${SHORT_LINKS}[\\w-]{11}")`, 'g');
const SIGNED = new RegExp(`${ATTRIBUTE}(${STORAGE}[^"?]+)\\?[^"]*`, 'g');
const OWN = new RegExp(`${ATTRIBUTE}(${STORAGE}|${SHORT_LINKS})([^"]+)`, 'g');

export const toKeep = (body: string): string => body.replace(FOREIGN, '').replace(SIGNED, '$1');

/** Nothing for what no address of ours has: anybody may have written it. */
function decoded(name: string): string | undefined {
  try {
    return decodeURIComponent(name);
  } catch {
    return undefined;
  }
}

export const toRead = (context: Context, body: string): string =>
  toKeep(body).replace(OWN, (address: string, place: string, name: string) => {
    if (place === SHORT_LINKS) return `${context.baseUrl}${SHORT_LINKS}${name}`;
    const key = decoded(name);
    if (key === undefined) return address;
    const url = openUpload(context, key) ? signedUrl(context, key) : objectUrl(context, key);
    return url.replaceAll('&', '&amp;');
  });

/** Whoever copies text with pictures from one folder into a note of another shows them there. */
export function sharePictures(context: Context, { body, folderId }: NoteRecord): void {
  for (const [, place, name = ''] of body.matchAll(OWN)) {
    const upload = place === OBJECTS ? openUpload(context, decoded(name) ?? '') : undefined;
    if (!upload || upload.folderIds.length === 0 || upload.folderIds.includes(folderId)) continue;
    context.store.table('uploads').update(upload.id, { folderIds: [...upload.folderIds, folderId] });
  }
}
