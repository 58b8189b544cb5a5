import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent } from 'react';
import type { ChatAttachment } from '@/core/chat/chatTypes';
import { isRefusal } from '@/core/data/errors';
import { sendError } from '@/core/reporting/crashReporter';
import { getImageSize } from '@/design/images/getImageSize';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { tellPickFailure } from '@/media/uploads/pickImage';
import { onOfferedFiles } from '@/platform/files/offeredFiles';
import { keepPage } from '@/platform/history/keepPage';
import { changeChatDraft, type PendingAttachment, useChatDraft } from '../chatDrafts';
import { pickDocuments, pickPhotos, takePhoto } from './pickFiles';
import { type PickedFile, uploadSecureFile } from './uploadSecureFile';

export type Attachments = ReturnType<typeof useAttachments>;

function kindOf({ mimeType = '' }: PickedFile): ChatAttachment['kind'] {
  // Drawings can hold programs, and no phone shows them.
  if (/^image\/(?!svg)/.test(mimeType)) return 'image';
  return mimeType.startsWith('video/') ? 'video' : 'file';
}

async function sizeOf({ uri, width = 0, height = 0 }: PickedFile, kind: ChatAttachment['kind']) {
  return kind === 'image' && !(width && height) ? getImageSize(uri) : { width, height };
}

/** How much of each file is uploaded, from 0 to 1. Those picked before the page was loaded can't be read any more. */
const reactiveProgress = makeVar<Readonly<Record<string, number>>>({});

/** The files of the message that is being written. Each goes to the storage as soon as it is picked. */
export function useAttachments(discussionId: string, place: string) {
  const progress = useReactiveVar(reactiveProgress);
  const pending = useChatDraft(place).attachments.filter(({ id, uploaded }) => uploaded || id in progress);
  const [confirmAction] = useConfirmAction();
  const sayNotUploaded = useNotSavedNotice('Not uploaded');

  const changeAll = (changed: (all: readonly PendingAttachment[]) => readonly PendingAttachment[]) =>
    changeChatDraft(place, ({ attachments }) => ({ attachments: changed(attachments) }));
  const change = (id: string, changes: Partial<PendingAttachment>) =>
    changeAll((all) => all.map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));

  const upload = async ({ id, file, kind: wanted }: PendingAttachment) => {
    const show = (part: number) => void reactiveProgress({ ...reactiveProgress(), [id]: part });
    show(0);
    change(id, { hasFailed: false });
    const letGo = keepPage();
    try {
      const { width, height } = await sizeOf(file, wanted);
      // A picture that can't be drawn here would be an empty box.
      const kind = wanted === 'image' && !width ? 'file' : wanted;
      change(id, { kind });
      const stored = await uploadSecureFile(discussionId)(file, show);
      change(id, { uploaded: { ...stored, kind, width: width || null, height: height || null } });
    } catch (error) {
      sendError(error);
      if (isRefusal(error)) sayNotUploaded(error);
      change(id, { hasFailed: true });
    } finally {
      letGo();
    }
  };

  const add = (files: readonly PickedFile[]) => {
    const added = files.map((file) => ({
      id: randomUUID(),
      file,
      kind: kindOf(file),
      hasFailed: false,
    }));
    changeAll((all) => [...all, ...added]);
    for (const entry of added) upload(entry);
  };
  const addFrom = (pick: () => Promise<PickedFile[]>) => () => void pick().then(add, tellPickFailure);

  const isFocused = useIsFocused();
  const offer = useEffectEvent(add);
  useEffect(() => (isFocused ? onOfferedFiles((files) => offer(files)) : undefined), [isFocused]);

  return {
    pending,
    progress,
    isReady: pending.every(({ uploaded }) => uploaded),
    retry: upload,
    remove: (id: string) => changeAll((all) => all.filter((entry) => entry.id !== id)),
    choose: () =>
      confirmAction({ options: ['Photo or video', 'Take a photo', 'File'] }, [
        addFrom(pickPhotos),
        addFrom(takePhoto),
        addFrom(pickDocuments),
      ]),
  };
}
