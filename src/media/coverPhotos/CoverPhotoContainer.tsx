import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';
import { PhotoCollage } from './PhotoCollage';
import type { CoverPhoto } from './useCurrentUserPhotos';

interface CoverPhotoContainerProps extends BoxProps {
  coverPhoto?: CoverPhoto | null | undefined;
}

/** The family's photos beside the folders; without any, what the caller puts there. */
export function CoverPhotoContainer({ coverPhoto, children, ...box }: CoverPhotoContainerProps) {
  const gutter = spacing[useSurfaceAwareGutters()];
  const [Area, area] = useMeasuredView();
  const width = (area?.width ?? 0) - gutter;
  const height = (area?.height ?? 0) - 2 * gutter;
  return (
    <Area>
      {area && coverPhoto && <PhotoCollage containerWidth={width} containerHeight={height} />}
      {area && !coverPhoto && (
        <Box flex={1} justifyContent="center">
          <Box
            width={width}
            height={height}
            borderRadius="folder"
            alignItems="center"
            justifyContent="center"
            {...box}
          >
            {children}
          </Box>
        </Box>
      )}
    </Area>
  );
}
