import { isInFolders, openUpload } from '../access.ts';
import { type Answer, HttpError, json, LIMITS, type Routes, readJson } from '../http.ts';
import { inTurn } from '../inTurn.ts';
import type { Upload } from '../records.ts';
import { drawingRoutes } from '../seed/pictures.ts';
import type { Service } from '../service.ts';
import { personOf } from '../signIn/sessions.ts';
import type { Store } from '../storage/store.ts';
import { isSignedUrl, OBJECTS, signedUrl } from './files.ts';
import { guideRoutes } from './guides.ts';
import { part } from './part.ts';

const CROPPED = '/images/';

/** Stored files are other people's content: a browser may show them, but runs nothing that is in them. */
const harmless = {
  'x-content-type-options': 'nosniff',
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:; sandbox",
  'cache-control': 'private, max-age=86400',
};

function findUpload(store: Store, key: string): Upload | undefined {
  return store.table('uploads').where('key', key)[0];
}

function keyOf({ pathname }: URL): string {
  return decodeURIComponent(pathname.slice(OBJECTS.length));
}

async function readObject(service: Service, url: URL): Promise<{ type: string; bytes: Uint8Array }> {
  const key = keyOf(url);
  const upload = findUpload(service.store, key);
  if (!upload?.public && !isSignedUrl(service, url, key, 'GET'))
    throw new HttpError(403, 'This file is private');
  const bytes = upload?.stored ? await service.files.read(upload.id) : undefined;
  if (!upload || !bytes) throw new HttpError(404, 'No such file');
  return { type: upload.contentType, bytes };
}

/** The middle of a picture in another shape. The browser cuts it: Node reads no pictures. */
function crop(type: string, bytes: Uint8Array, ratio: string): Answer {
  const [width = 1, height = 1] = /^\d{1,4}:\d{1,4}$/.test(ratio) ? ratio.split(':').map(Number) : [];
  const picture = `data:${type};base64,${Buffer.from(bytes).toString('base64')}`;
  const size = `width="${width * 1000}" height="${height * 1000}"`;
  return {
    headers: { ...harmless, 'content-type': 'image/svg+xml' },
    body: `<svg xmlns="http://www.w3.org/2000/svg" ${size}><image href="${picture}" ${size} preserveAspectRatio="xMidYMid slice"/></svg>`,
  };
}

async function keep({ store, files }: Service, id: string, bytes: Uint8Array, type?: string): Promise<void> {
  const upload = store.table('uploads').get(id);
  // Whoever began to send it may have left the folder since.
  if (!upload || (upload.folderIds.length > 0 && !isInFolders({ store }, upload.personId, upload)))
    throw new HttpError(403, 'This address takes no file');
  // What others may see by now stays as it is. The same file comes again when its answer was lost.
  const stored = upload.stored ? await files.read(id) : undefined;
  if (stored && !Buffer.from(stored).equals(bytes)) throw new HttpError(409, 'There is another file already');
  await files.write(id, bytes);
  store.table('uploads').update(id, { stored: true, contentType: type ?? upload.contentType });
}

export const fileRoutes: Routes = {
  ...guideRoutes,
  ...drawingRoutes,
  [`PUT ${OBJECTS}*` as const]: async ({ request, url, body }, service) => {
    const key = keyOf(url);
    const upload = findUpload(service.store, key);
    if (!upload || !isSignedUrl(service, url, key, 'PUT'))
      throw new HttpError(403, 'This address takes no file');
    const bytes = await body(LIMITS.file);
    // The bytes know better what they are than the request that announced them.
    const [type] = /^[\w.+-]+\/[\w.+-]+/.exec(request.headers['content-type'] ?? '') ?? [];
    await inTurn(`upload ${upload.id}`, () => keep(service, upload.id, bytes, type));
    return { status: 200 };
  },

  [`GET ${OBJECTS}*` as const]: async ({ request, url }, service) => {
    const { type, bytes } = await readObject(service, url);
    const { headers, ...answer } = part(bytes, request.headers.range);
    return { ...answer, headers: { ...harmless, ...headers, 'content-type': type } };
  },

  /** The whole address of an own picture follows as one part of the path. */
  [`GET ${CROPPED}*` as const]: async ({ url, baseUrl }, service) => {
    const source = decodeURIComponent(url.pathname.slice(CROPPED.length));
    if (!URL.canParse(source) || !source.startsWith(`${baseUrl}${OBJECTS}`))
      throw new HttpError(403, 'Only pictures that are kept here can be cropped');
    const { type, bytes } = await readObject(service, new URL(source));
    return crop(type, bytes, url.searchParams.get('ar') ?? '');
  },

  'POST /api/v1/file_signing': async (call, { store, now }) => {
    const viewer = personOf(store, call.request.headers.authorization, now());
    if (!viewer) throw new HttpError(401, 'Please sign in');
    const [key] = [(await readJson(call)).keys].flat();
    const upload = typeof key === 'string' ? openUpload({ store, viewer }, key) : undefined;
    if (!upload) throw new HttpError(404, 'No such file');
    return json({ signed_url: signedUrl({ store, now, baseUrl: call.baseUrl }, upload.key) });
  },
};
