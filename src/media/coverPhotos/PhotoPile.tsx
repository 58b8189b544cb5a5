import { pilePrints } from './collage';
import { PhotoItem } from './PhotoItem';
import type { CoverPhoto } from './useCurrentUserPhotos';

export interface PhotoPileProps {
  /** From the back to the front. */
  photos: readonly CoverPhoto[];
  containerWidth: number;
  containerHeight: number;
}

export function PhotoPile({ photos, containerWidth, containerHeight }: PhotoPileProps) {
  const prints = pilePrints(photos.length, containerWidth, containerHeight);
  return prints.map(({ width, height, top, left, rotation }, slot) => {
    const photo = photos[slot] as CoverPhoto;
    return (
      <PhotoItem
        key={photo.id}
        photo={photo}
        width={width}
        height={height}
        positionProps={{ position: 'absolute', top, left, transform: [{ rotate: rotation }] }}
      />
    );
  });
}
