import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';
import { FourPhotoLayout } from './FourPhotoLayout';
import { PhotoItem } from './PhotoItem';
import { PhotoPile } from './PhotoPile';
import { ShufflePhotoButton } from './ShufflePhotoButton';
import { useCurrentUserPhotos } from './useCurrentUserPhotos';

interface PhotoCollageProps {
  containerWidth: number;
  containerHeight: number;
}

/** The family's photos as a small pile of tilted prints. */
export function PhotoCollage({ containerWidth, containerHeight }: PhotoCollageProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { photos, totalCount = 0 } = useCurrentUserPhotos();
  const size = { containerWidth, containerHeight };
  const [first] = photos;
  return (
    <Box flex={1}>
      <Button
        flex={1}
        alignItems="flex-start"
        justifyContent="flex-start"
        style={{ overflow: 'visible' }}
        disableFeedback
        accessibilityLabel="Family photos"
        onPress={() => navigation.navigate('CoverPhotoViewer')}
      >
        {photos.length === 1 && first ? (
          <PhotoItem photo={first} width={containerWidth} height={containerHeight} />
        ) : photos.length < 4 ? (
          <PhotoPile {...size} photos={[...photos].reverse()} />
        ) : (
          <FourPhotoLayout key={photos.map(({ id }) => id).join()} {...size} photos={photos} />
        )}
      </Button>
      {totalCount > 4 && (
        <Box position="absolute" bottom={spacing.xl} right={spacing.xl}>
          <ShufflePhotoButton />
        </Box>
      )}
    </Box>
  );
}
