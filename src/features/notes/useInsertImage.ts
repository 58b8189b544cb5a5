import { randomUUID } from 'expo-crypto';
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

  /** People write on until it has arrived: it goes to the place that was kept for it. */
  const insert = async (uri: string, place: string) => {
    setIsUploading(true);
    try {
      const { signedDownloadUrl } = await upload(uri);
      if (!editor.isOpen()) throw new TellableError('The note was closed before the picture had arrived.');
      await editor.ask('insertImage', signedDownloadUrl, place);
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
    if (!image?.uri || isCancelled) return;
    const place = randomUUID();
    void editor.ask('keepPlace', place);
    await insert(image.uri, place);
  };
  return { isUploading, insert, pick };
}
