import { randomUUID } from 'node:crypto';
import { openFolder, pictureKey } from '../../access.ts';
import { familiesOf } from '../../belonging.ts';
import type { Context } from '../../context.ts';
import { signedUrl } from '../../files/files.ts';
import { page } from '../../graphql/connection.ts';
import { LIMITS } from '../../http.ts';
import { notThere } from '../../notThere.ts';
import type { PhotoRecord } from '../../records.ts';
import { once } from '../../tries.ts';
import type { PhotoInput, Resolvers } from '../../types.generated.ts';
import { checkDeletable, familyFor } from '../people/families.ts';

const newestFirst = (a: PhotoRecord, b: PhotoRecord) => b.createdAt.localeCompare(a.createdAt);

const photosIn = ({ store }: Context, familyId: string): PhotoRecord[] =>
  store.table('photos').where('familyId', familyId).sort(newestFirst);

const photosOf = (context: Context): PhotoRecord[] =>
  familiesOf(context, context.viewer)
    .flatMap(({ id }) => photosIn(context, id))
    .sort(newestFirst);

const findPhoto = (context: Context, id: string) => photosOf(context).find((entry) => entry.id === id);

function openPhoto(context: Context, id: string): PhotoRecord {
  const photo = findPhoto(context, id);
  if (!photo) throw notThere();
  return photo;
}

const toPhoto = (context: Context, { id, key, mobileKey, cover }: PhotoRecord) => ({
  id,
  key,
  url: signedUrl(context, key),
  mobileKey,
  mobileUrl: mobileKey && signedUrl(context, mobileKey),
  cover,
});

/** Stores a photo; a new cover takes the place of the old one. */
function save(context: Context, photo: PhotoRecord): PhotoRecord {
  const photos = context.store.table('photos');
  if (photo.cover)
    for (const other of photosIn(context, photo.familyId))
      if (other.cover && other.id !== photo.id) photos.update(other.id, { cover: false });
  context.changed({ what: 'family', familyId: photo.familyId });
  return photos.put(photo);
}

function createPhoto(context: Context, input: PhotoInput): PhotoRecord {
  const key = pictureKey(context, input.key);
  if (!key) throw new Error('Say which picture should be added.');
  return save(context, {
    id: randomUUID(),
    familyId: familyFor(context).id,
    createdById: context.viewer.id,
    key,
    mobileKey: pictureKey(context, input.mobileKey),
    cover: input.cover ?? false,
    createdAt: context.now().toISOString(),
  });
}

function editPhoto(context: Context, id: string, input: PhotoInput): PhotoRecord {
  const photo = openPhoto(context, id);
  const mobileKey = pictureKey(context, input.mobileKey) ?? photo.mobileKey;
  return save(context, { ...photo, mobileKey, cover: input.cover ?? photo.cover });
}

export const photos = {
  Mutation: {
    createDirectUpload: (_, { input: { directUploadInput: file } }, context) => {
      const { store, viewer, now } = context;
      if (file.fileSize > LIMITS.file)
        throw new Error(`This file has more than ${LIMITS.file / 2 ** 20} MB. Please choose a smaller one.`);
      const folderIds = file.discussionId ? [openFolder(context, file.discussionId).id] : [];
      const ending = /\.[a-z0-9]{1,5}$/i.exec(file.fileName)?.[0] ?? '';
      const { id, key } = store.table('uploads').put({
        id: randomUUID(),
        key: `${randomUUID()}${ending.toLowerCase()}`,
        contentType: /^[\w.+-]+\/[\w.+-]+$/.test(file.contentType)
          ? file.contentType
          : 'application/octet-stream',
        personId: viewer.id,
        folderIds,
        public: !file.discussionId && !file.photo,
        createdAt: now().toISOString(),
        stored: false,
      });
      return {
        directUpload: { id, key, url: signedUrl(context, key, 'PUT'), signedUrl: signedUrl(context, key) },
      };
    },
    createPhoto: (_, { input: { input } }, context) => {
      // A file is sent once, so its key tells one try from another.
      const photo = once(
        context,
        { ...input, idempotencyKey: input.key },
        {
          make: createPhoto,
          find: findPhoto,
          change: (_, { id }, changes) => editPhoto(context, id, changes),
        },
      );
      return { photo: photo && toPhoto(context, photo) };
    },
    editPhoto: (_, { input: { id, input } }, context) => ({
      photo: toPhoto(context, editPhoto(context, id, input)),
    }),
    destroyPhoto: (_, { input: { id } }, context) => {
      const photo = openPhoto(context, id);
      const { cover, familyId } = photo;
      checkDeletable(context, photo, 'this photo');
      context.store.table('photos').delete(id);
      const [next] = photosIn(context, familyId);
      if (cover && next) context.store.table('photos').update(next.id, { cover: true });
      context.changed({ what: 'family', familyId });
      return { photoId: id };
    },
  },

  AuthenticatedUser: {
    coverPhoto: (_, __, context) => {
      const families = familiesOf(context, context.viewer);
      const cover = families.flatMap(({ id }) => photosIn(context, id)).find((photo) => photo.cover);
      return cover && toPhoto(context, cover);
    },
    photos: (_, args, context) => {
      const { nodes, ...rest } = page(photosOf(context), args, ({ id }) => id);
      return { ...rest, nodes: nodes.map((photo) => toPhoto(context, photo)) };
    },
  },
} satisfies Resolvers;
