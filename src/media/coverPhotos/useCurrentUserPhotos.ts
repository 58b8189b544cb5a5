import type { WatchQueryFetchPolicy } from '@apollo/client';
import { type CoverPhotoInfoFragment, useCurrentUserPhotosQuery } from '@/graphql/operations.generated';

export type CoverPhoto = CoverPhotoInfoFragment;

/** The family's photos, the primary one first. */
export function useCurrentUserPhotos(fetchPolicy?: WatchQueryFetchPolicy) {
  const { data } = useCurrentUserPhotosQuery({ fetchPolicy });
  const coverPhoto = data?.currentUser?.coverPhoto ?? undefined;
  const page = data?.currentUser?.photos;
  const photos = new Map<string, CoverPhoto>();
  for (const photo of [coverPhoto, ...(page?.nodes ?? [])])
    if (photo && !photos.has(photo.id)) photos.set(photo.id, photo);
  const isKnown = data?.currentUser != null;
  return { isKnown, coverPhoto, photos: [...photos.values()], totalCount: page?.totalCount };
}
