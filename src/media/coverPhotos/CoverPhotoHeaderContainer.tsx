import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { COVER_PHOTO_HEADER_ASPECT_RATIO, MAX_COVER_PHOTO_HEADER_HEIGHT } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { Image } from '@/design/images/Image';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';
import { AddCoverPhotoIconButton } from './AddCoverPhotoIconButton';
import { useCurrentUserPhotos } from './useCurrentUserPhotos';
import { usePhotoTurns } from './usePhotoShuffle';

/** A band with one of the family's photos at a time. */
export function CoverPhotoHeaderContainer({ children, ...box }: BoxProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = spacing[useSurfaceAwareGutters()];
  const { width } = useWindowDimensions();
  const ratioHeight = getAspectHeightFromWidth(width, COVER_PHOTO_HEADER_ASPECT_RATIO);
  const size = { width, height: Math.min(ratioHeight, MAX_COVER_PHOTO_HEADER_HEIGHT) };

  const { photos, isKnown } = useCurrentUserPhotos();
  const [index, setIndex] = useState(0);
  const photo = photos[index] ?? photos[0];
  usePhotoTurns(photos.length > 1, () => setIndex((last) => (last + 1) % photos.length));

  if (!photo) {
    return isKnown ? (
      <Box {...size} marginTop="s" {...box}>
        {children}
      </Box>
    ) : (
      <Box {...size} {...box}>
        <ActivityIndicator />
      </Box>
    );
  }
  return (
    <Box {...size}>
      <Button accessibilityLabel="Family photos" onPress={() => navigation.navigate('CoverPhotoViewer')}>
        <Image source={{ uri: photo.mobileUrl ?? photo.url }} isSignedURL contentFit="cover" style={size} />
      </Button>
      <Box position="absolute" pointerEvents="box-none" {...size}>
        {children}
      </Box>
      <Box position="absolute" bottom={gutter} left={gutter}>
        <AddCoverPhotoIconButton />
      </Box>
    </Box>
  );
}
