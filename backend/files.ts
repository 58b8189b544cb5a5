// Stored files. Addresses look like those of a storage service; the bytes lie under ids of our own.
import { mkdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { memberIdsOf, peopleAround } from './access.ts';
import type { Context } from './context.ts';
import { type Answer, HttpError, json, type Routes, readJson } from './http.ts';
import type { Person, Upload } from './records.ts';
import { isSignature, sign } from './secrets.ts';
import { personOf } from './sessions.ts';
import type { Store } from './store.ts';

const FOLDER = '/storage/dev.s3.amazonaws.com/';
const OWN_ADDRESS = /^https?:\/\/[^/]+(?=\/storage\/dev\.s3\.amazonaws\.com\/)/;
const HOURS = 60 * 60 * 1000;
/** Signed addresses change twice a day only, so that pictures stay in the apps' caches. */
const SIGNATURE_STEP = 12 * HOURS;

export interface Files {
  read(id: string): Promise<Uint8Array | undefined>;
  write(id: string, bytes: Uint8Array): Promise<void>;
}

export function filesInMemory(): Files {
  const bytes = new Map<string, Uint8Array>();
  return {
    read: async (id) => bytes.get(id),
    write: async (id, content) => void bytes.set(id, content),
  };
}

export function filesInFolder(folder: string): Files {
  mkdirSync(folder, { recursive: true });
  return {
    read: (id) => readFile(join(folder, id)).catch(() => undefined),
    write: (id, content) => writeFile(join(folder, id), content),
  };
}

type Place = Pick<Context, 'store' | 'baseUrl' | 'now'>;

export const objectUrl = ({ baseUrl }: Pick<Place, 'baseUrl'>, key: string) => `${baseUrl}${FOLDER}${key}`;

/** An address that lets its holder read the object (GET) or store its bytes (PUT) for some hours. */
export function signedUrl(place: Place, key: string, method: 'GET' | 'PUT' = 'GET'): string {
  const expires = (Math.floor(place.now().getTime() / SIGNATURE_STEP) + 2) * SIGNATURE_STEP;
  const signature = sign(place.store, 'files', `${method} ${key} ${expires}`);
  return `${objectUrl(place, key)}?expires=${expires}&signature=${signature}`;
}

/** A stored address of an own file, as the caller reaches it: a phone knows the service by another name. */
export function reachable<T extends string | null | undefined>(
  { baseUrl }: Pick<Place, 'baseUrl'>,
  url: T,
): T {
  return (url ? url.replace(OWN_ADDRESS, baseUrl) : url) as T;
}

function findUpload(store: Store, key: string): Upload | undefined {
  return store.table('uploads').where('key', key)[0];
}

function mayRead(store: Store, person: Person, upload: Upload): boolean {
  if (upload.public || upload.personId === person.id) return true;
  if (upload.folderId) return memberIdsOf({ store }, upload.folderId).includes(person.id);
  return peopleAround({ store }, person).some(({ id }) => id === upload.personId);
}

function keyOf(path: string): string {
  return decodeURIComponent(path.slice(FOLDER.length));
}

function isSigned(
  place: Omit<Place, 'baseUrl'>,
  method: string,
  key: string,
  query: URLSearchParams,
): boolean {
  const expires = query.get('expires') ?? '';
  return (
    Number(expires) > place.now().getTime() &&
    isSignature(place.store, 'files', `${method} ${key} ${expires}`, query.get('signature') ?? '')
  );
}

/** Stored files are other people's content: a browser may show them, but runs nothing that is in them. */
const harmless = {
  'x-content-type-options': 'nosniff',
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:; sandbox",
};

async function send(files: Files, upload: Upload): Promise<Answer> {
  const body = await files.read(upload.id);
  if (!body) throw new HttpError(404, 'No such file');
  const headers = {
    ...harmless,
    'content-type': upload.contentType,
    'cache-control': 'private, max-age=86400',
  };
  return { headers, body };
}

export const fileRoutes: Routes = {
  [`PUT ${FOLDER}*` as const]: async ({ url, body }, { store, files, now }) => {
    const key = keyOf(url.pathname);
    const upload = findUpload(store, key);
    if (!upload || !isSigned({ store, now }, 'PUT', key, url.searchParams))
      throw new HttpError(403, 'This address takes no file');
    await files.write(upload.id, await body());
    store.table('uploads').update(upload.id, { stored: true });
    return { status: 200 };
  },

  [`GET ${FOLDER}*` as const]: ({ url }, { store, files, now }) => {
    const key = keyOf(url.pathname);
    const upload = findUpload(store, key);
    if (!upload?.public && !isSigned({ store, now }, 'GET', key, url.searchParams))
      throw new HttpError(403, 'This file is private');
    if (!upload?.stored) throw new HttpError(404, 'No such file');
    return send(files, upload);
  },

  'POST /api/v1/file_signing': async (call, { store, now }) => {
    const person = personOf(store, call.request.headers.authorization, now());
    if (!person) throw new HttpError(401, 'Please sign in');
    const [key] = [(await readJson(call)).keys].flat();
    const upload = typeof key === 'string' ? findUpload(store, key) : undefined;
    if (!upload || !mayRead(store, person, upload)) throw new HttpError(404, 'No such file');
    return json({ signed_url: signedUrl({ store, now, baseUrl: call.baseUrl }, upload.key) });
  },
};
