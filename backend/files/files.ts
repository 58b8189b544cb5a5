// Stored files. Addresses look like those of a storage service; the bytes lie under ids of our own.
import { mkdirSync } from 'node:fs';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from '../context.ts';
import { isSignature, sign } from '../signIn/secrets.ts';

export const OBJECTS = '/storage/dev.s3.amazonaws.com/';
const OWN_ADDRESS = /^https?:\/\/[^/]+(?=\/storage\/dev\.s3\.amazonaws\.com\/)/;
const HOURS = 60 * 60 * 1000;
/** Signed addresses change twice a day only, so that pictures stay in the apps' caches. */
const SIGNATURE_STEP = 12 * HOURS;

export interface Files {
  read(id: string): Promise<Uint8Array | undefined>;
  write(id: string, bytes: Uint8Array): Promise<void>;
  remove(id: string): Promise<void>;
}

export function filesInMemory(): Files {
  const bytes = new Map<string, Uint8Array>();
  return {
    read: async (id) => bytes.get(id),
    write: async (id, content) => void bytes.set(id, content),
    remove: async (id) => void bytes.delete(id),
  };
}

export function filesInFolder(folder: string): Files {
  mkdirSync(folder, { recursive: true });
  return {
    read: (id) => readFile(join(folder, id)).catch(() => undefined),
    /** Whatever happens meanwhile, there is the old file or the new one. */
    async write(id, content) {
      const path = join(folder, id);
      const arriving = `${path}.new`;
      try {
        await writeFile(arriving, content, { flush: true });
        await rename(arriving, path);
      } catch (error) {
        // On a full disk, half a file would take the last room.
        await rm(arriving, { force: true });
        throw error;
      }
    },
    remove: (id) => rm(join(folder, id), { force: true }),
  };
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
