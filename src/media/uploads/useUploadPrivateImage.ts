import { sendError } from '@/core/reporting/crashReporter';
import { useCreateDirectUploadMutation } from '@/graphql/operations.generated';
import { UPLOAD_FAILED, uploadLocalImage } from './uploadImage';

/** Gives a function that uploads a local image which only the family may see. */
export function useUploadPrivateImage(discussionId?: string, photo?: boolean) {
  const [createDirectUpload] = useCreateDirectUploadMutation();
  return async (uri: string) => {
    try {
      return await uploadLocalImage(uri, createDirectUpload, {
        ...(discussionId && { discussionId }),
        ...(photo !== undefined && { photo }),
      });
    } catch (error) {
      if (error instanceof Error && error.message === UPLOAD_FAILED) sendError(error);
      throw error;
    }
  };
}
