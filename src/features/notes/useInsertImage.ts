import { useState } from 'react';
import { TellableError } from '@/core/data/errors';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getImage, tellPickFailure } from '@/media/uploads/pickImage';
import { useUploadPrivateImage } from '@/media/uploads/useUploadPrivateImage';
import type { NoteEditor } from './editor/useSetupEditor';

/** Puts pictures into a note, from the library or from elsewhere. */
export function useInsertImage(editor: NoteEditor, discussionId: string | undefined) {
  const [isUploading, setIsUploading] = useState(false);
  const upload = useUploadPrivateImage(discussionId);
  const sayNotAdded = useNotSavedNotice('Not added');

  const insert = async (uri: string) => {
    setIsUploading(true);
    try {
      const { signedDownloadUrl } = await upload(uri);
      if (!editor.isOpen()) throw new TellableError('The note was closed before the picture had arrived.');
      await editor.ask('insertImage', signedDownloadUrl);
    } catch (error) {
      sendError(error);
      sayNotAdded(error);
    } finally {
      setIsUploading(false);
    }
  };

  const pick = async () => {
    const [image, isCancelled] = await getImage('library', false).catch((error) => {
      tellPickFailure(error);
      return [undefined, true] as const;
    });
    if (image?.uri && !isCancelled) await insert(image.uri);
  };
  return { isUploading, insert, pick };
}
