import { createHash } from 'node:crypto';
import { isInFolders, openUpload } from '../access.ts';
import { MINUTE } from '../dates/dates.ts';
import { type Answer, HttpError, json, LIMITS, piecesOf, type Routes, readJson } from '../http.ts';
import { inTurn } from '../inTurn.ts';
import type { Upload } from '../records.ts';
import { drawingRoutes } from '../seed/pictures.ts';
import type { Service } from '../service.ts';
import { personOf } from '../signIn/sessions.ts';
import type { Store } from '../storage/store.ts';
import { arrivingId, isSignedUrl, OBJECTS, signedUrl } from './files.ts';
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

async function readObject(service: Service, url: URL): Promise<{ type: string; file: Blob }> {
  const key = keyOf(url);
  const upload = findUpload(service.store, key);
  if (!upload?.public && !isSignedUrl(service, url, key, 'GET'))
    throw new HttpError(403, 'This file is private');
  const file = upload?.stored ? await service.files.read(upload.id) : undefined;
  if (!upload || !file) throw new HttpError(404, 'No such file');
  return { type: upload.contentType, file };
}

/** Pieces of a multiple of three bytes can be written one after the other. */
const PIECE = 3 * 65_536;

async function* inBase64(file: Blob): AsyncGenerator<string> {
  for (let at = 0; at < file.size; at += PIECE)
    yield Buffer.from(await file.slice(at, at + PIECE).arrayBuffer()).toString('base64');
}

/** The middle of a picture in another shape. The browser cuts it: Node reads no pictures. */
function crop(type: string, file: Blob, ratio: string): Answer {
  const [width = 1, height = 1] = /^\d{1,4}:\d{1,4}$/.test(ratio) ? ratio.split(':').map(Number) : [];
  const size = `width="${width * 1000}" height="${height * 1000}"`;
  async function* drawing() {
    yield `<svg xmlns="http://www.w3.org/2000/svg" ${size}><image ${size} preserveAspectRatio="xMidYMid slice" href="data:${type};base64,`;
    yield* inBase64(file);
    yield '"/></svg>';
  }
  return { headers: { ...harmless, 'content-type': 'image/svg+xml' }, body: drawing() };
}

async function hashOf(file: Blob): Promise<string> {
  const hash = createHash('sha256');
  for await (const piece of file.stream()) hash.update(piece);
  return hash.digest('hex');
}

const isSame = async (one: Blob, other: Blob | undefined): Promise<boolean> =>
  one.size === other?.size && (await hashOf(one)) === (await hashOf(other));

/** Gives a file that has arrived its place. */
async function keep({ store, files }: Service, id: string, arrived: string, type?: string): Promise<void> {
  const upload = store.table('uploads').get(id);
  // Whoever began to send it may have left the folder since.
  if (!upload || (upload.folderIds.length > 0 && !isInFolders({ store }, upload.personId, upload)))
    throw new HttpError(403, 'This address takes no file');
  // What others may see by now stays as it is. The same file comes again when its answer was lost.
  const stored = upload.stored ? await files.read(id) : undefined;
  if (!stored) await files.move(arrived, id);
  else if (!(await isSame(stored, await files.read(arrived))))
    throw new HttpError(409, 'There is another file already');
  store.table('uploads').update(id, { stored: true, contentType: type ?? upload.contentType });
}

export const fileRoutes: Routes = {
  ...guideRoutes,
  ...drawingRoutes,
  [`PUT ${OBJECTS}*` as const]: async ({ request, url }, service) => {
    const key = keyOf(url);
    const upload = findUpload(service.store, key);
    if (!upload || !isSignedUrl(service, url, key, 'PUT'))
      throw new HttpError(403, 'This address takes no file');
    // The bytes know better what they are than the request that announced them.
    const [type] = /^[\w.+-]+\/[\w.+-]+/.exec(request.headers['content-type'] ?? '') ?? [];
    // An app that has lost the line begins anew after two minutes.
    request.setTimeout(3 * MINUTE);
    const arriving = arrivingId();
    try {
      await service.files.write(arriving, piecesOf(request, LIMITS.file));
      await inTurn(`upload ${upload.id}`, () => keep(service, upload.id, arriving, type));
    } finally {
      // On a full disk, half a file would take the last room.
      await service.files.remove(arriving);
    }
    return { status: 200 };
  },

  [`GET ${OBJECTS}*` as const]: async ({ request, url }, service) => {
    const { type, file } = await readObject(service, url);
    const { headers, ...answer } = part(file, request.headers.range);
    return { ...answer, headers: { ...harmless, ...headers, 'content-type': type } };
  },

  /** The whole address of an own picture follows as one part of the path. */
  [`GET ${CROPPED}*` as const]: async ({ url, baseUrl }, service) => {
    const source = decodeURIComponent(url.pathname.slice(CROPPED.length));
    if (!URL.canParse(source) || !source.startsWith(`${baseUrl}${OBJECTS}`))
      throw new HttpError(403, 'Only pictures that are kept here can be cropped');
    const { type, file } = await readObject(service, new URL(source));
    return crop(type, file, url.searchParams.get('ar') ?? '');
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
