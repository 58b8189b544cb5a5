import { useState } from 'react';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { Box } from '../primitives/Box';
import { hexColorFromThemeColor } from '../theme/colorMaths';
import { getContainerDimensions, getWidthAndHeight } from './videoSize';
import type { VideoProps } from './videoTypes';

const { VideoPlayer } = loadLater(() => import('./VideoPlayer'));

/** Plays only while its screen is in front. */
export function Video({
  aspectRatio = '16:9',
  width,
  height,
  backgroundColor,
  borderRadius,
  ...props
}: VideoProps) {
  const [containerWidth, setContainerWidth] = useState(0);
  const size = getWidthAndHeight(containerWidth, aspectRatio, { width, height });
  return (
    <Box
      width="100%"
      minHeight={size.height}
      overflow="hidden"
      borderRadius={borderRadius}
      style={{ backgroundColor: hexColorFromThemeColor(backgroundColor) }}
      onLayout={getContainerDimensions((container) => setContainerWidth(container.width))}
    >
      <WaitForCode>{size.width > 0 && <VideoPlayer {...props} size={size} />}</WaitForCode>
    </Box>
  );
}
