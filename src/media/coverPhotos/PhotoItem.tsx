import { memo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { Shadow } from '@/design/shadows/Shadow';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { borderRadii } from '@/design/theme/tokens';
import type { CoverPhoto } from './useCurrentUserPhotos';

interface PhotoItemProps {
  photo: CoverPhoto;
  width: number;
  height: number;
  positionProps?: ViewStyle | undefined;
}

const FRAME = 8;

/** One framed print. */
export const PhotoItem = memo(
  function PhotoItem({ photo, width, height, positionProps }: PhotoItemProps) {
    const startColor = colorWithOpacity({ color: 'primary', opacity: 0.1 });
    const picture = { width: width - 2 * FRAME, height: height - 2 * FRAME };
    return (
      <Box style={positionProps}>
        <Shadow stretch distance={3} startColor={startColor} style={[styles.print, { width, height }]}>
          <Box variant="centered" backgroundColor="white">
            <Image
              source={{ uri: photo.url }}
              isSignedURL
              contentFit="cover"
              style={[styles.picture, picture]}
            />
          </Box>
        </Shadow>
      </Box>
    );
  },
  (before, after) => JSON.stringify(before) === JSON.stringify(after),
);

const styles = StyleSheet.create({
  print: { borderRadius: borderRadii.collagePhoto, overflow: 'hidden' },
  picture: { borderRadius: borderRadii.collagePhoto - 6 },
});
