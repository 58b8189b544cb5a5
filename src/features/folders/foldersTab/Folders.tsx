import { useSurface } from '@/design/layout/useSurface';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { EmptyCoverPhoto } from '@/media/coverPhotos/AddCoverPhotoButton';
import { CoverPhotoContainer } from '@/media/coverPhotos/CoverPhotoContainer';
import { useCurrentUserPhotos } from '@/media/coverPhotos/useCurrentUserPhotos';
import { View } from './View';

export function Folders() {
  const { width } = useWindowDimensions();
  const isLying = useSurface().Surface.name === 'tabletLandscape';
  const half = { containerSize: width / 2, numColumnsOverride: 3 };
  return (
    <Box flex={1} flexDirection="row" backgroundColor="white">
      <Box flex={1}>
        <View {...(isLying ? half : undefined)} />
      </Box>
      {isLying && <FamilyPhotos />}
    </Box>
  );
}

/** On a tablet that lies, they take the other half. */
function FamilyPhotos() {
  const { coverPhoto, isKnown } = useCurrentUserPhotos();
  return (
    <Box flex={1}>
      <CoverPhotoContainer coverPhoto={coverPhoto} backgroundColor="almondGrey">
        {isKnown && <EmptyCoverPhoto />}
      </CoverPhotoContainer>
    </Box>
  );
}
