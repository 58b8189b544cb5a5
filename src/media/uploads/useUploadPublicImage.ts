import { useState } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import type { AspectRatio } from '@/design/images/aspectRatio';
import { getCDNImageUrl } from '@/design/images/cdnImageUrl';
import { useCreateDirectUploadMutation } from '@/graphql/operations.generated';
import { getImage, type ImageOrigin } from './pickImage';
import { uploadLocalImage } from './uploadImage';

export type PublicUploadStatus = 'idle' | 'processing' | 'uploading';

/**
 * Picks an image and uploads it for everybody to see; its address comes back, or nothing when none was picked.
 * Meanwhile the local image can be shown.
 */
export function useUploadPublicImage(
  source: ImageOrigin = 'library',
  allowsEditing = false,
  ratio: AspectRatio = '1:1',
  skipCDN = false,
) {
  const [createDirectUpload] = useCreateDirectUploadMutation();
  const [status, setStatus] = useState<PublicUploadStatus>('idle');
  const [localImage, setLocalImage] = useState<string>();

  const pickImage = async (): Promise<string | undefined> => {
    try {
      const [asset, isCancelled] = await getImage(source, allowsEditing);
      if (!asset?.uri || isCancelled) return undefined;
      setLocalImage(asset.uri);
      setStatus('processing');
      const { url } = await uploadLocalImage(asset.uri, createDirectUpload, {}, () => setStatus('uploading'));
      return skipCDN ? url : await getCDNImageUrl(url, ratio);
    } catch (error) {
      sendError(error);
      throw error;
    } finally {
      setStatus('idle');
      setLocalImage(undefined);
    }
  };

  return [pickImage, status, localImage] as const;
}
