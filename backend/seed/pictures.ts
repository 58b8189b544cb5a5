// The demo family's pictures: uploads like any other, but their bytes stay beside this file until somebody looks.

import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { HOUR } from '../dates/dates.ts';
import { type Files, objectUrl, openFile } from '../files/files.ts';
import { HttpError, type Route } from '../http.ts';
import type { Folder, Person } from '../records.ts';
import type { Store } from '../storage/store.ts';
import type { DemoFamily } from './people.ts';

const PREFIX = 'demo-';
const PICTURES = join(import.meta.dirname, 'pictures');
/** The guides are films that the app carries too. */
const FILMS = join(import.meta.dirname, '../../src/assets/videos');

/** The newest first. */
const familyPhotos = ['beach', 'soccer', 'baking', 'picnic', 'snow', 'camping'];

export const isDemoPicture = (id: string): boolean => id.startsWith(PREFIX);

export const demoPictureKey = (name: string, ending = 'webp'): string => `${PREFIX}${name}.${ending}`;

/** Several uploads may show one drawing: "demo-cover-school~7.webp". */
const fileOf = (id: string): string => id.slice(PREFIX.length).replace(/~[^.]*/, '');

/** Files of which some came with the demo family. */
export const withDemoPictures = (files: Files): Files => ({
  ...files,
  read: async (id) =>
    (await files.read(id)) ??
    (isDemoPicture(id) ? openFile(join(id.endsWith('.mp4') ? FILMS : PICTURES, fileOf(id))) : undefined),
});

function addUpload(
  store: Store,
  name: string,
  { id: personId, addedAt }: Person,
  folder?: Folder,
  ending = 'webp',
): string {
  const id = demoPictureKey(name, ending);
  const isPrivate = folder || name.startsWith('family-');
  store.table('uploads').put({
    id,
    key: id,
    contentType: ending === 'mp4' ? 'video/mp4' : 'image/webp',
    personId,
    folderIds: folder ? [folder.id] : [],
    public: !isPrivate,
    createdAt: addedAt,
    stored: true,
  });
  return id;
}

/** A picture for everybody to see, by its address. */
export const addPublicPicture = (store: Store, name: string, owner: Person, ending?: string): string =>
  objectUrl({ baseUrl: 'http://localhost' }, addUpload(store, name, owner, undefined, ending));

export function addCover(store: Store, folder: Folder, name: string, owner: Person): void {
  const key = addUpload(store, name, owner, folder);
  store
    .table('folders')
    .update(folder.id, { coverPhoto: { id: `${folder.id} cover`, key, mobileKey: null } });
}

const PATH = '/drawings/';

/** A drawing that everybody may see, also before anything is stored. */
export const drawingUrl = (baseUrl: string, name: string): string => `${baseUrl}${PATH}${name}.webp`;

const sendDrawing: Route = async ({ url }) => {
  const [, name] = /^\/drawings\/(cover-[a-z]+\.webp)$/.exec(url.pathname) ?? [];
  const body = name && (await readFile(join(PICTURES, name)).catch(() => undefined));
  if (!body) throw new HttpError(404, 'No such picture');
  return { headers: { 'content-type': 'image/webp', 'cache-control': 'max-age=86400' }, body };
};

export const drawingRoutes = { [`GET ${PATH}*` as const]: sendDrawing };

export function seedPictures(store: Store, { family, ...people }: DemoFamily, now: Date): void {
  for (const [name, person] of Object.entries(people))
    store
      .table('people')
      .update(person.id, { avatarUrl: addPublicPicture(store, `portrait-${name}`, person) });
  for (const [index, name] of familyPhotos.entries())
    store.table('photos').put({
      id: `photo-${name}`,
      familyId: family.id,
      createdById: people.nora.id,
      cover: index === 0,
      mobileKey: null,
      key: addUpload(store, `family-${name}`, people.nora),
      createdAt: new Date(now.getTime() - index * HOUR).toISOString(),
    });
}
