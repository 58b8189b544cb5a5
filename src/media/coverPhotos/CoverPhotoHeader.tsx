import { memo } from 'react';
import { useSurface } from '@/design/layout/useSurface';
import { EmptyCoverPhoto } from './AddCoverPhotoButton';
import { CoverPhotoHeaderContainer } from './CoverPhotoHeaderContainer';
import { useCurrentUserPhotos } from './useCurrentUserPhotos';

/** The family's photos above the inbox. In landscape they lie beside the folders instead. */
export const CoverPhotoHeader = memo(function CoverPhotoHeader() {
  const { Surface } = useSurface();
  const { coverPhoto } = useCurrentUserPhotos();
  if (Surface.name === 'tabletLandscape') return null;
  return (
    <CoverPhotoHeaderContainer backgroundColor={Surface.name === 'phone' ? 'almond' : 'almondGrey'}>
      {!coverPhoto && <EmptyCoverPhoto />}
    </CoverPhotoHeaderContainer>
  );
});
