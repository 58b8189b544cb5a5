import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { Image } from '@/design/images/Image';
import { useImageSource } from '@/design/images/imageSource';
import { Box } from '@/design/primitives/Box';
import type { FolderTileVariant, TileItem } from './tileItem';
import { useFolderPhotoUrl } from './useFolderPhotoUrl';

interface FolderTilePhotoProps {
  variant: FolderTileVariant;
  coverPhoto: TileItem['coverPhoto'];
  width: number;
}

/** As high as the photo wants to be, once its size is known. */
export function FolderTilePhoto({ variant, coverPhoto, width }: FolderTilePhotoProps) {
  const isSorting = variant === 'sorting';
  const uri = useFolderPhotoUrl(coverPhoto, isSorting ? '16:9' : undefined) ?? '';
  const { dimensions } = useImageSource({ source: { uri }, isSignedURL: true });
  const usual = getAspectHeightFromWidth(width, '16:9');
  const isMeasured = dimensions.width > 0 && dimensions.height > 0;
  const height = isSorting || !isMeasured ? usual : dimensions.height * (width / dimensions.width);
  return (
    <Box height={height}>
      {isMeasured ? <Image source={{ uri }} isSignedURL contentFit="fill" style={{ width, height }} /> : null}
    </Box>
  );
}
