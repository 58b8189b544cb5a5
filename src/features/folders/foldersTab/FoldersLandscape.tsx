import { useWindowDimensions } from 'react-native';
import { Box } from '@/design/primitives/Box';
import { EmptyCoverPhoto } from '@/media/coverPhotos/AddCoverPhotoButton';
import { CoverPhotoContainer } from '@/media/coverPhotos/CoverPhotoContainer';
import { useCurrentUserPhotos } from '@/media/coverPhotos/useCurrentUserPhotos';
import { View } from './View';

/** On a tablet that lies, the family's photos take the other half. */
export function FoldersLandscape() {
  const { coverPhoto } = useCurrentUserPhotos('cache-first');
  const windowWidth = useWindowDimensions().width;
  return (
    <Box flex={1} flexDirection="row" backgroundColor="white">
      <Box flex={1}>
        <View containerSize={windowWidth / 2} numColumnsOverride={3} />
      </Box>
      <Box flex={1}>
        <CoverPhotoContainer coverPhoto={coverPhoto} backgroundColor="almondGrey">
          <EmptyCoverPhoto />
        </CoverPhotoContainer>
      </Box>
    </Box>
  );
}
