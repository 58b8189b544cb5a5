import { useState } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getImage } from '@/media/uploads/pickImage';
import { useUploadPrivateImage } from '@/media/uploads/useUploadPrivateImage';
import type { NoteEditor } from './editor/useSetupEditor';

/** Puts a picture from the library into a note. */
export function useInsertImage(editor: NoteEditor, discussionId: string | undefined) {
  const [isUploading, setIsUploading] = useState(false);
  const upload = useUploadPrivateImage(discussionId);
  const sayNotAdded = useNotSavedNotice('Not added');

  const insertImage = async () => {
    try {
      const [image, isCancelled] = await getImage('library', false);
      if (!image?.uri || isCancelled) return;
      setIsUploading(true);
      const { signedDownloadUrl } = await upload(image.uri);
      await editor.ask('insertImage', signedDownloadUrl);
    } catch (error) {
      sendError(error);
      sayNotAdded();
    } finally {
      setIsUploading(false);
    }
  };
  return { isUploading, insertImage };
}
