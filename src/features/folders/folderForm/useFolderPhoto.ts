import type { UseFormReturn } from 'react-hook-form';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useHandlePhotoUpload } from '@/media/coverPhotos/useHandlePhotoUpload';
import type { CropImageEvent } from '@/media/cropper/ImageCropper';
import { useImageCropper } from '@/media/cropper/useImageCropper';
import type { FolderFormValues, FolderPhoto } from './folderFormValues';

/** Picks, crops and uploads the cover photo of the folder in the form. The folder gets it when the form is saved. */
export function useFolderPhoto({ getValues, setValue }: UseFormReturn<FolderFormValues>) {
  const { loading, pickImage, uploadPhoto, adjustPhoto } = useHandlePhotoUpload();
  const setPhoto = (photo: FolderPhoto | null) => setValue('coverPhoto', photo, { shouldDirty: true });

  const takeCrop = async ({ imageId, originalImageURI, imageCropDetails }: CropImageEvent) => {
    if (!imageId) {
      const uploaded = await uploadPhoto(originalImageURI, imageCropDetails);
      if (!uploaded?.key) return;
      const { key, mobileKey, cropped } = uploaded;
      setPhoto({ key, url: originalImageURI, mobileKey, mobileUrl: cropped.pictureUri });
      return;
    }
    const adjusted = await adjustPhoto(originalImageURI, imageCropDetails);
    Analytics.track('change_folder_photo');
    if (!adjusted?.key) return;
    const { key: mobileKey, cropped } = adjusted;
    setPhoto({
      ...getValues('coverPhoto'),
      url: originalImageURI,
      mobileKey,
      mobileUrl: cropped.pictureUri,
    });
  };
  const openCropper = useImageCropper((crop) => void takeCrop(crop).catch(sendError));

  return {
    loading,
    pick: async () => {
      const [asset] = await pickImage();
      if (asset) openCropper({ url: asset.uri });
    },
    adjust: () => {
      const { key, url } = getValues('coverPhoto') ?? {};
      if (key && url) openCropper({ imageId: key, url });
    },
    remove: () => setPhoto(null),
  };
}
