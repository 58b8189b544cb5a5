import { sendFile } from '@/core/data/sendFile';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { CreateDirectUploadDocument } from '@/graphql/operations.generated';
import { uriToBlob } from '@/media/uploads/localFile';

export interface PickedFile {
  uri: string;
  filename?: string | null | undefined;
  name?: string | undefined;
  id?: string | undefined;
  size?: number | undefined;
  duration?: number | null | undefined;
  mimeType?: string | undefined;
  width?: number | undefined;
  height?: number | undefined;
}

/** GraphQL knows no larger number. */
const LARGEST_SIZE = 2 ** 31 - 1;

type OnProgress = (part: number) => void;

/** The storage takes this for every upload; what a file really is, its bytes say when they arrive. */
const CONTENT_TYPE = 'image/png';

export const sanitizeFilename = (name: string): string => name.split('?')[0] ?? '';

export async function getSignedUrl(
  discussionId: string,
  fileName: string,
  fileSize: number,
  contentType: string,
) {
  const result = await reactiveApolloClient()?.mutate({
    mutation: CreateDirectUploadDocument,
    variables: { input: { directUploadInput: { fileName, fileSize, contentType, discussionId } } },
  });
  const upload = result?.data?.createDirectUpload?.directUpload;
  return { key: upload?.key, uploadUrl: upload?.url, signedDownloadUrl: upload?.signedUrl };
}

export async function uploadFile(url: string, body: Blob, onProgress?: OnProgress): Promise<string> {
  const { isTaken, status, text } = await sendFile(url, body, onProgress);
  if (!isTaken) throw new Error(`The storage answered with ${status}`);
  return text;
}

export const uploadSecureFile =
  (discussionId: string) =>
  async (file: PickedFile, onProgress?: OnProgress): Promise<{ key: string; name: string; size: number }> => {
    const loaded = await uriToBlob(file.uri);
    const { mimeType = loaded.type } = file;
    const bytes = loaded.type === mimeType ? loaded : loaded.slice(0, loaded.size, mimeType);
    const name = sanitizeFilename(file.filename ?? file.name ?? file.id ?? '___unknown_file_name___');
    const size = Math.min(file.size ?? bytes.size, LARGEST_SIZE);
    const { key, uploadUrl } = await getSignedUrl(discussionId, name, size, CONTENT_TYPE);
    if (!key || !uploadUrl) throw new Error('The storage gave no address');
    await uploadFile(uploadUrl, bytes, onProgress);
    return { key, name, size };
  };
