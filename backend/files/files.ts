// Stored files. Addresses look like those of a storage service; the bytes lie under ids of our own.
import { randomUUID } from 'node:crypto';
import { mkdirSync, openAsBlob } from 'node:fs';
import { readdir, rename, rm, statfs, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from '../context.ts';
import { isSignature, sign } from '../signIn/secrets.ts';

export const OBJECTS = '/storage/dev.s3.amazonaws.com/';
const OWN_ADDRESS = /^https?:\/\/[^/]+(?=\/storage\/dev\.s3\.amazonaws\.com\/)/;
const HOURS = 60 * 60 * 1000;
/** Signed addresses change twice a day only, so that pictures stay in the apps' caches. */
const SIGNATURE_STEP = 12 * HOURS;

/** Files go to and from the disk piece by piece: a few films would fill the memory. */
export interface Files {
  read(id: string): Promise<Blob | undefined>;
  write(id: string, pieces: AsyncIterable<Uint8Array<ArrayBuffer>>): Promise<void>;
  /** Gives a file another id. Whatever happens meanwhile, there is the old file of that id or the new one. */
  move(from: string, to: string): Promise<void>;
  remove(id: string): Promise<void>;
}

export function filesInMemory(): Files {
  const files = new Map<string, Blob>();
  return {
    read: async (id) => files.get(id),
    write: async (id, pieces) => void files.set(id, new Blob(await Array.fromAsync(pieces))),
    async move(from, to) {
      files.set(to, files.get(from) as Blob);
      files.delete(from);
    },
    remove: async (id) => void files.delete(id),
  };
}

/** The file at a path, of which only what is asked for is read. */
export async function openFile(path: string): Promise<Blob | undefined> {
  try {
    return await openAsBlob(path);
  } catch {
    return undefined;
  }
}

/** The last room on the disk is for what people write: they tick off a list when no film fits in. */
const SPARE = 200 * 1024 * 1024;

export function filesInFolder(folder: string): Files {
  mkdirSync(folder, { recursive: true });
  const pathOf = (id: string) => join(folder, id);
  return {
    read: (id) => openFile(pathOf(id)),
    async write(id, pieces) {
      const { bavail, bsize } = await statfs(folder);
      if (bavail * bsize < SPARE)
        throw Object.assign(new Error('Files may not take the last room'), { code: 'ENOSPC' });
      await writeFile(pathOf(id), pieces, { flush: true });
    },
    move: (from, to) => rename(pathOf(from), pathOf(to)),
    remove: (id) => rm(pathOf(id), { force: true }),
  };
}

const ARRIVING = '.new';

/** An id for a file that is on its way. */
export const arrivingId = (): string => `${randomUUID()}${ARRIVING}`;

/** Clears away, at a start, what was on its way when the service stopped. */
export async function dropArriving(folder: string): Promise<void> {
  for (const name of await readdir(folder)) if (name.endsWith(ARRIVING)) await rm(join(folder, name));
}

type Place = Pick<Context, 'store' | 'baseUrl' | 'now'>;

export const objectUrl = ({ baseUrl }: Pick<Place, 'baseUrl'>, key: string) => `${baseUrl}${OBJECTS}${key}`;

/** An address that lets its holder read the object (GET) or store its bytes (PUT) for some hours. */
export function signedUrl(place: Place, key: string, method: 'GET' | 'PUT' = 'GET'): string {
  const expires = (Math.floor(place.now().getTime() / SIGNATURE_STEP) + 2) * SIGNATURE_STEP;
  const signature = sign(place.store, 'files', `${method} ${key} ${expires}`);
  return `${objectUrl(place, key)}?expires=${expires}&signature=${signature}`;
}

/** Whether an address was made by `signedUrl` for this object and method, and is still good. */
export function isSignedUrl(
  { store, now }: Omit<Place, 'baseUrl'>,
  url: URL,
  key: string,
  method: 'GET' | 'PUT',
): boolean {
  const expires = url.searchParams.get('expires') ?? '';
  const signature = url.searchParams.get('signature') ?? '';
  return (
    Number(expires) > now().getTime() && isSignature(store, 'files', `${method} ${key} ${expires}`, signature)
  );
}

/** A stored address of an own file, as the caller reaches it: a phone knows the service by another name. */
export function reachable<T extends string | null | undefined>(
  { baseUrl }: Pick<Place, 'baseUrl'>,
  url: T,
): T {
  return (url ? url.replace(OWN_ADDRESS, baseUrl) : url) as T;
}
