import type { Size } from '@/design/images/getImageSize';
import type { ImageCropDetails } from '@/media/uploads/imageCrop';

// All lengths are in points and relative to the viewer.
export interface Box extends Size {
  x: number;
  y: number;
}

/** How far an image is zoomed, and moved in points of its unzoomed size. */
export interface Placement {
  scale: number;
  x: number;
  y: number;
}

export const MAX_SCALE = 4;

export function fitImage(image: Size, viewport: Size, byWidth: boolean): Size {
  if (!image.width || !image.height) return { width: 0, height: 0 };
  const factor = byWidth ? viewport.width / image.width : viewport.height / image.height;
  return { width: image.width * factor, height: image.height * factor };
}

export const centreImage = (fitted: Size, viewport: Size) => ({
  x: (viewport.width - fitted.width) / 2,
  y: (viewport.height - fitted.height) / 2,
});

/** The move along one axis that leaves no gap to the box; an image smaller than the box goes to its centre. */
function settleAxis(
  start: number,
  length: number,
  move: number,
  scale: number,
  from: number,
  extent: number,
) {
  'worklet';
  const drawn = length * scale;
  if (drawn < extent) return 0;
  const edge = start + (length - drawn) / 2 + move * scale;
  const wanted = Math.min(from, Math.max(from + extent - drawn, edge));
  return move + (wanted - edge) / scale;
}

export function settlePlacement(fitted: Box, box: Box, { scale, x, y }: Placement): Placement {
  'worklet';
  return {
    scale,
    x: settleAxis(fitted.x, fitted.width, x, scale, box.x, box.width),
    y: settleAxis(fitted.y, fitted.height, y, scale, box.y, box.height),
  };
}

/** What lies under the box once the image has come to rest. */
export function getCropDetails(fitted: Box, box: Box, placement: Placement): ImageCropDetails {
  const scale = Math.min(MAX_SCALE, Math.max(1, placement.scale));
  const { x, y } = settlePlacement(fitted, box, { ...placement, scale });
  const width = fitted.width * scale;
  const height = fitted.height * scale;
  return {
    cropAction: {
      originX: box.x - (fitted.x + (fitted.width - width) / 2 + x * scale),
      originY: box.y - (fitted.y + (fitted.height - height) / 2 + y * scale),
      width: box.width,
      height: box.height,
    },
    scaledImage: { width, height },
  };
}
