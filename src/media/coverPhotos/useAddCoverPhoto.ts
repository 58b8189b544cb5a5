import { useImageCropper } from '@/media/cropper/useImageCropper';
import { useCoverPhotos } from './useCoverPhotos';

/** Picks a photo, has it cropped and adds it to the family's. */
export function useAddCoverPhoto() {
  const { loading, pickImage, uploadCoverPhoto } = useCoverPhotos();
  const openCropper = useImageCropper(({ originalImageURI, imageCropDetails }) => {
    uploadCoverPhoto(originalImageURI, imageCropDetails);
  });
  const addCoverPhoto = async () => {
    const [asset] = await pickImage();
    if (asset) openCropper({ url: asset.uri });
  };
  return { loading, addCoverPhoto };
}
