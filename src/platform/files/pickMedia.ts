import {
  type ImagePickerAsset,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';

/** Asks for photos and videos, as many as are allowed at most. */
export async function pickMedia(most: number): Promise<ImagePickerAsset[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images', 'videos'],
    allowsMultipleSelection: true,
    selectionLimit: most,
    quality: 0.8,
    // Most other devices can't show what an iPhone stores.
    preferredAssetRepresentationMode: Representation.Compatible,
  });
  return assets ?? [];
}
