import type { WatchQueryFetchPolicy } from '@apollo/client';
import { isAwaited } from '@/core/data/isAwaited';
import { type CoverPhotoInfoFragment, useCurrentUserPhotosQuery } from '@/graphql/operations.generated';

export type CoverPhoto = CoverPhotoInfoFragment;

/** The family's photos, the primary one first. */
export function useCurrentUserPhotos(fetchPolicy?: WatchQueryFetchPolicy) {
  const { data, loading, networkStatus } = useCurrentUserPhotosQuery({ fetchPolicy });
  const page = data?.currentUser?.photos;
  const known = new Map<string, CoverPhoto>();
  for (const photo of [data?.currentUser?.coverPhoto, ...(page?.nodes ?? [])])
    if (photo && !known.has(photo.id)) known.set(photo.id, photo);
  const photos = [...known.values()];
  // That there are none only the server can say.
  const isKnown = photos.length > 0 || (data?.currentUser != null && !loading);
  return {
    isKnown,
    isAwaited: isAwaited({ data, networkStatus }),
    coverPhoto: photos[0],
    photos,
    totalCount: page?.totalCount,
  };
}
