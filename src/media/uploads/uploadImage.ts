import { TellableError } from '@/core/data/errors';
import { sendFile } from '@/core/data/sendFile';
import type { DirectUploadInput, useCreateDirectUploadMutation } from '@/graphql/operations.generated';
import { keepPage } from '@/platform/history/keepPage';
import { adjustImage } from './editImage';
import { canRead, prepareImage, UNREADABLE } from './localFile';

export const UPLOAD_FAILED = 'failed to upload image';

/** Sends the bytes to an address that takes them. */
export async function uploadImage(url: string, body: Blob): Promise<string> {
  const { isTaken, text } = await sendFile(url, body);
  if (!isTaken) throw new Error(UPLOAD_FAILED);
  return text;
}

type CreateDirectUpload = ReturnType<typeof useCreateDirectUploadMutation>[0];
type Destination = Partial<Pick<DirectUploadInput, 'discussionId' | 'photo'>>;

export interface UploadedImage {
  key: string;
  /** Without the signature. */
  url: string;
  signedDownloadUrl: string;
}

/** Takes a local image to the storage, in the size that every upload has. */
export async function uploadLocalImage(
  uri: string,
  createDirectUpload: CreateDirectUpload,
  destination: Destination = {},
  onPrepared?: () => void,
): Promise<UploadedImage> {
  // Closing the page would lose the image.
  const letPageGo = keepPage();
  try {
    if (!(await canRead(uri))) throw new TellableError(UNREADABLE);
    const { file, filesize, contentType } = await prepareImage(await adjustImage(uri));
    onPrepared?.();
    const directUploadInput = { fileName: file.name, fileSize: filesize, contentType, ...destination };
    const { data } = await createDirectUpload({ variables: { input: { directUploadInput } } });
    const upload = data?.createDirectUpload?.directUpload;
    if (!upload?.url) throw new Error(UPLOAD_FAILED);
    await uploadImage(upload.url, file);
    return { key: upload.key, url: upload.url.split('?')[0] as string, signedDownloadUrl: upload.signedUrl };
  } finally {
    letPageGo();
  }
}
