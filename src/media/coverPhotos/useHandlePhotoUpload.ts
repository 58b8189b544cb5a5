import type { ImagePickerAsset } from 'expo-image-picker';
import { useState } from 'react';
import { errorSentence, TellableError } from '@/core/data/errors';
import { showAlert } from '@/core/state/dialogs';
import { cropImage } from '@/media/uploads/editImage';
import type { ImageCropDetails } from '@/media/uploads/imageCrop';
import { canRead, UNREADABLE } from '@/media/uploads/localFile';
import { getImage, type ImageOrigin, tellPickFailure } from '@/media/uploads/pickImage';
import { useUploadPrivateImage } from '@/media/uploads/useUploadPrivateImage';

export function showUploadError(error: unknown): void {
  showAlert('An error occurred.', errorSentence(error), [{ text: 'Ok' }]);
}

/** Picks a photo, and uploads it with the copy that the crop screen cut out of it. */
export function useHandlePhotoUpload() {
  const [loading, setLoading] = useState(false);
  const upload = useUploadPrivateImage(undefined, true);

  const pickImage = async (
    source: ImageOrigin = 'library',
  ): Promise<[asset?: ImagePickerAsset, isCancelled?: boolean]> => {
    setLoading(true);
    try {
      const [asset, isCancelled] = await getImage(source);
      if (!asset?.uri || isCancelled) return [];
      if (await canRead(asset.uri)) return [asset, false];
      showUploadError(new TellableError(UNREADABLE));
      return [];
    } catch (error) {
      tellPickFailure(error);
      return [];
    } finally {
      setLoading(false);
    }
  };

  const run = async <Result>(
    details: ImageCropDetails | undefined,
    work: (d: ImageCropDetails) => Promise<Result>,
  ) => {
    setLoading(true);
    try {
      if (!details?.scaledImage.width) throw new TellableError(UNREADABLE);
      return await work(details);
    } catch (error) {
      showUploadError(error);
      return undefined;
    } finally {
      setLoading(false);
    }
  };

  const uploadPhoto = (uri: string, details?: ImageCropDetails) =>
    run(details, async (shown) => {
      const cropped = await cropImage(uri, shown);
      const { key } = await upload(uri);
      const { key: mobileKey } = await upload(cropped.pictureUri);
      return { key, mobileKey, cropped };
    });

  const adjustPhoto = (uri: string, details?: ImageCropDetails) =>
    run(details, async (shown) => {
      const cropped = await cropImage(uri, shown);
      const { key } = await upload(cropped.pictureUri);
      return { key, cropped };
    });

  return { loading, pickImage, cropImage, uploadPhoto, adjustPhoto };
}
