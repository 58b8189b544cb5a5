import { MAX_IMAGE_UPLOAD_WIDTH } from '@/core/config/constants';
import type { Size } from '@/design/images/getImageSize';
import { type CropRectangle, cropInPixels, type ImageCropDetails, validateCropData } from './imageCrop';
import { type PreparedImage, prepareImage } from './localFile';

interface Edit {
  width?: number;
  crop?: (image: Size) => CropRectangle;
}

/** The editor loads when the first image is edited. */
async function editImage(uri: string, { width, crop }: Edit) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const edit = ImageManipulator.manipulate(uri);
  if (width) edit.resize({ width });
  let image = await edit.renderAsync();
  if (crop) image = await edit.crop(validateCropData(crop(image), image.width, image.height)).renderAsync();
  return image.saveAsync({ format: SaveFormat.PNG, compress: 1 });
}

/** Makes an image as wide as every upload is. */
export const adjustImage = (uri: string) => editImage(uri, { width: MAX_IMAGE_UPLOAD_WIDTH });

/** Cuts out what the crop screen showed in its frame. */
export async function cropImage(uri: string, details: ImageCropDetails): Promise<PreparedImage> {
  return prepareImage(await editImage(uri, { crop: (image) => cropInPixels(details, image) }));
}
