import type { AspectRatio } from '@/design/images/aspectRatio';
import { Image } from '@/design/images/Image';
import type { ImageInput } from '@/design/images/imageSource';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { type ColorInput, hexColorFromThemeColor } from '@/design/theme/colorMaths';
import { getWidthAndHeight } from '@/design/video/videoSize';

interface TopPanelImageProps {
  source: ImageInput;
  resizeMode?: 'cover' | 'contain';
  backgroundColor?: ColorInput;
  /** The other side follows from the ratio. */
  width?: number;
  height?: number;
  aspectRatio?: AspectRatio;
}

export function TopPanelImage({
  source,
  resizeMode,
  backgroundColor,
  aspectRatio = '16:9',
  width,
  height,
}: TopPanelImageProps) {
  const [MeasuredStrip, strip] = useMeasuredView();
  const size = getWidthAndHeight(strip?.width ?? 0, aspectRatio, { width, height });
  return (
    <MeasuredStrip
      withoutStyle
      width="100%"
      alignItems="center"
      style={{ backgroundColor: hexColorFromThemeColor(backgroundColor) }}
    >
      <Image source={source} contentFit={resizeMode} style={size} />
    </MeasuredStrip>
  );
}
