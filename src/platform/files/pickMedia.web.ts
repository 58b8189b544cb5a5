import { getDocumentAsync } from 'expo-document-picker';
import type { ImagePickerAsset } from 'expo-image-picker';

const sizeOfVideo = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve) => {
    const video = document.createElement('video');
    const tell = () => resolve({ width: video.videoWidth, height: video.videoHeight });
    video.onloadedmetadata = tell;
    video.onerror = tell;
    video.preload = 'metadata';
    video.src = uri;
  });

/** The picker for photos takes none at all when the browser doesn't know the kind of one, as with those of an iPhone. */
export async function pickMedia(_most: number): Promise<ImagePickerAsset[]> {
  const type = ['image/*', 'video/*'];
  const { assets } = await getDocumentAsync({ type, multiple: true, base64: false });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, size, mimeType = '' }) => ({
      uri,
      fileName: name,
      fileSize: size,
      mimeType,
      ...(mimeType.startsWith('video/') ? await sizeOfVideo(uri) : { width: 0, height: 0 }),
    })),
  );
}
