import type { Size } from '@/design/images/getImageSize';

export interface CropRectangle {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

/** What was cut out on the screen, and the size at which the whole image was drawn there. */
export interface ImageCropDetails {
  cropAction: CropRectangle;
  scaledImage: Size;
}

/** The part of the rectangle that lies inside the image. */
export function validateCropData(rectangle: CropRectangle, width: number, height: number): CropRectangle {
  const originX = Math.max(0, rectangle.originX);
  const originY = Math.max(0, rectangle.originY);
  return {
    originX,
    originY,
    width: Math.min(width - originX, rectangle.width),
    height: Math.min(height - originY, rectangle.height),
  };
}

/** The same cut in the image's own pixels, so that nothing of its sharpness is lost. */
export function cropInPixels({ cropAction, scaledImage }: ImageCropDetails, image: Size): CropRectangle {
  const factor = image.width / scaledImage.width;
  return {
    originX: Math.round(cropAction.originX * factor),
    originY: Math.round(cropAction.originY * factor),
    width: Math.round(cropAction.width * factor),
    height: Math.round(cropAction.height * factor),
  };
}
