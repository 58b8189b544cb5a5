import { useIsFocused } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useState } from 'react';
import type { ChatAttachment } from '@/core/chat/chatTypes';
import { sendError } from '@/core/reporting/crashReporter';
import { getImageSize } from '@/design/images/getImageSize';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { onOfferedFiles } from '@/platform/files/offeredFiles';
import { pickDocuments, pickPhotos, takePhoto } from './pickFiles';
import { type PickedFile, uploadSecureFile } from './uploadSecureFile';

export interface PendingAttachment {
  id: string;
  file: PickedFile;
  kind: ChatAttachment['kind'];
  /** From 0 to 1. */
  progress: number;
  hasFailed: boolean;
  uploaded?: ChatAttachment;
}

export type Attachments = ReturnType<typeof useAttachments>;

function kindOf({ mimeType = '' }: PickedFile): ChatAttachment['kind'] {
  // Drawings can hold programs, and no phone shows them.
  if (/^image\/(?!svg)/.test(mimeType)) return 'image';
  return mimeType.startsWith('video/') ? 'video' : 'file';
}

async function sizeOf({ uri, width = 0, height = 0 }: PickedFile, kind: ChatAttachment['kind']) {
  return kind === 'image' && !(width && height) ? getImageSize(uri) : { width, height };
}

/** The files of the message that is being written. Each goes to the storage as soon as it is picked. */
export function useAttachments(discussionId: string) {
  const [pending, setPending] = useState<readonly PendingAttachment[]>([]);
  const [confirmAction] = useConfirmAction();

  const change = (id: string, changes: Partial<PendingAttachment>) =>
    setPending((all) => all.map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));

  const upload = async ({ id, file, kind: wanted }: PendingAttachment) => {
    change(id, { progress: 0, hasFailed: false });
    try {
      const { width, height } = await sizeOf(file, wanted);
      // A picture that can't be drawn here would be an empty box.
      const kind = wanted === 'image' && !width ? 'file' : wanted;
      change(id, { kind });
      const stored = await uploadSecureFile(discussionId)(file, (progress) => change(id, { progress }));
      change(id, { uploaded: { ...stored, kind, width: width || null, height: height || null } });
    } catch (error) {
      sendError(error);
      change(id, { hasFailed: true });
    }
  };

  const add = (files: readonly PickedFile[]) => {
    const added = files.map((file) => ({
      id: randomUUID(),
      file,
      kind: kindOf(file),
      progress: 0,
      hasFailed: false,
    }));
    setPending((all) => [...all, ...added]);
    for (const entry of added) upload(entry);
  };
  const addFrom = (pick: () => Promise<PickedFile[]>) => () => void pick().then(add, sendError);

  const isFocused = useIsFocused();
  const offer = useEffectEvent(add);
  useEffect(() => (isFocused ? onOfferedFiles((files) => offer(files)) : undefined), [isFocused]);

  return {
    pending,
    isReady: pending.every(({ uploaded }) => uploaded),
    retry: upload,
    remove: (id: string) => setPending((all) => all.filter((entry) => entry.id !== id)),
    /** Hands the files over to the message that is sent now. */
    take: (): ChatAttachment[] => {
      setPending([]);
      return pending.flatMap(({ uploaded }) => uploaded ?? []);
    },
    choose: () =>
      confirmAction({ options: ['Photo or video', 'Take a photo', 'File'] }, [
        addFrom(pickPhotos),
        addFrom(takePhoto),
        addFrom(pickDocuments),
      ]),
  };
}
