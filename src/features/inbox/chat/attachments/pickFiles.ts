import { getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerAsset,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';
import { getImage } from '@/media/uploads/pickImage';
import type { PickedFile } from './uploadSecureFile';

const MOST = 10;

const toFile = ({ uri, fileName, fileSize, ...rest }: ImagePickerAsset): PickedFile => ({
  uri,
  filename: fileName,
  name: rest.type === 'video' ? 'video.mp4' : 'photo.png',
  size: fileSize,
  mimeType: rest.mimeType,
  duration: rest.duration,
  width: rest.width,
  height: rest.height,
});

export async function pickPhotos(): Promise<PickedFile[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images', 'videos'],
    allowsMultipleSelection: true,
    selectionLimit: MOST,
    quality: 0.8,
    // Most other devices can't show what an iPhone stores.
    preferredAssetRepresentationMode: Representation.Compatible,
  });
  return (assets ?? []).map(toFile);
}

export async function takePhoto(): Promise<PickedFile[]> {
  const [asset] = await getImage('camera');
  return asset ? [toFile(asset)] : [];
}

export async function pickDocuments(): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ multiple: true, base64: false });
  return assets ?? [];
}
