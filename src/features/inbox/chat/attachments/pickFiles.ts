import { getDocumentAsync } from 'expo-document-picker';
import type { ImagePickerAsset } from 'expo-image-picker';
import { getImage } from '@/media/uploads/pickImage';
import { pickMedia } from '@/platform/files/pickMedia';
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

export const pickPhotos = async (): Promise<PickedFile[]> => (await pickMedia(MOST)).map(toFile);

export async function takePhoto(): Promise<PickedFile[]> {
  const [asset] = await getImage('camera');
  return asset ? [toFile(asset)] : [];
}

export async function pickDocuments(): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ multiple: true, base64: false });
  return assets ?? [];
}
