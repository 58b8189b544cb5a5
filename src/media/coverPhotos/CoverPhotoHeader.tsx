import { memo } from 'react';
import { useSurface } from '@/design/layout/useSurface';
import { useCurrentUserPhotosQuery } from '@/graphql/operations.generated';
import { EmptyCoverPhoto } from './AddCoverPhotoButton';
import { CoverPhotoHeaderContainer } from './CoverPhotoHeaderContainer';

/** The family's photos above the inbox. In landscape they lie beside the folders instead. */
export const CoverPhotoHeader = memo(function CoverPhotoHeader() {
  const { Surface } = useSurface();
  const { data } = useCurrentUserPhotosQuery();
  if (Surface.name === 'tabletLandscape') return null;
  return (
    <CoverPhotoHeaderContainer backgroundColor={Surface.name === 'phone' ? 'almond' : 'almondGrey'}>
      {!data?.currentUser?.coverPhoto && <EmptyCoverPhoto />}
    </CoverPhotoHeaderContainer>
  );
});
