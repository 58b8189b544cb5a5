import { useState } from 'react';
import { swapPhoto } from './collage';
import { PhotoPile, type PhotoPileProps } from './PhotoPile';
import { usePhotoTurns } from './usePhotoShuffle';

/** Four of the photos at a time; with more of them, the others take turns while shuffling is on. */
export function FourPhotoLayout({ photos, ...size }: PhotoPileProps) {
  const ids = photos.map(({ id }) => id);
  // Only the ids are kept: the addresses change with their signatures.
  const [{ shown }, setTurn] = useState(() => ({
    shown: swapPhoto(ids.slice(0, 4).reverse(), ids, 0),
    slot: 0,
  }));
  usePhotoTurns(photos.length > 4, () =>
    setTurn((last) => {
      const next = (last.slot + 1) % 4;
      return { shown: swapPhoto(last.shown, ids, next), slot: next };
    }),
  );
  return (
    <PhotoPile {...size} photos={shown.flatMap((id) => photos.find((photo) => photo.id === id) ?? [])} />
  );
}
