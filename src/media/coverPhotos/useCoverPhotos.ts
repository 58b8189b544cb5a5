import { deleteHere } from '@/core/data/deleteHere';
import { isRefusal } from '@/core/data/errors';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { wait } from '@/core/timing/wait';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import {
  useCreatePhotoMutation,
  useDestroyPhotoMutation,
  useEditPhotoMutation,
} from '@/graphql/operations.generated';
import type { ImageCropDetails } from '@/media/uploads/imageCrop';
import { keepPage } from '@/platform/history/keepPage';
import { useCurrentUserPhotos } from './useCurrentUserPhotos';
import { showUploadError, useHandlePhotoUpload } from './useHandlePhotoUpload';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 16_000;

/** Saves what is uploaded already. Without an answer it is sent again: the server knows it by its file. */
async function save<Result>(
  send: () => Promise<Result>,
  pause = FIRST_PAUSE_MS,
): Promise<Result | undefined> {
  try {
    return await send();
  } catch (error) {
    if (!isRefusal(error) && pause <= LONGEST_PAUSE_MS) {
      await wait(pause);
      return save(send, 2 * pause);
    }
    sendError(error);
    showUploadError(error);
    return undefined;
  }
}

/** Says that a photo is on its way, and has the browser ask before the page is closed meanwhile. */
function useSendingNotice() {
  const { notify, clear } = useNotificationContext();
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    const notice = notify({
      icon: 'CameraFilled',
      iconColor: 'white',
      textColor: 'white',
      title: 'Image Uploading...',
      shouldPersist: true,
    });
    const letPageGo = keepPage();
    try {
      return await work();
    } finally {
      clear(notice);
      letPageGo();
    }
  };
}

/** Adds and crops the photos that the whole family sees. What was added or cropped last is the primary one. */
export function useCoverPhotos() {
  const { totalCount = 0 } = useCurrentUserPhotos('cache-only');
  const { loading, pickImage, uploadPhoto, adjustPhoto } = useHandlePhotoUpload();
  const [createPhoto, creation] = useCreatePhotoMutation();
  const [editPhoto, change] = useEditPhotoMutation();
  const whileSending = useSendingNotice();

  const uploadCoverPhoto = async (uri: string, details?: ImageCropDetails) => {
    const upload = await uploadPhoto(uri, details);
    if (!upload) return undefined;
    const { key, mobileKey } = upload;
    const input = { input: { key, mobileKey, cover: true } };
    const response = await save(() => createPhoto({ variables: { input } }));
    if (response) Analytics.track('upload_cover_photo', { totalCount: totalCount + 1 });
    return response;
  };

  const adjustCoverPhoto = async (uri: string, id: string, details?: ImageCropDetails) => {
    const upload = await adjustPhoto(uri, details);
    if (!upload) return undefined;
    const input = { id, input: { mobileKey: upload.key, cover: true } };
    const response = await save(() => editPhoto({ variables: { input } }));
    if (response) Analytics.track('change_cover_photo');
    return response && { ...upload, response };
  };

  return {
    loading: loading || creation.loading || change.loading,
    pickImage,
    uploadCoverPhoto: (uri: string, details?: ImageCropDetails) =>
      whileSending(() => uploadCoverPhoto(uri, details)),
    adjustCoverPhoto: (uri: string, id: string, details?: ImageCropDetails) =>
      whileSending(() => adjustCoverPhoto(uri, id, details)),
  };
}

export function useDestroyCoverPhoto() {
  const [destroyPhoto] = useDestroyPhotoMutation({
    update(cache, { data }) {
      const id = data?.destroyPhoto?.photoId;
      if (id) cache.evict({ id: cache.identify({ __typename: 'Photo', id }) });
    },
  });
  const handleDestroyCoverPhoto = async (id?: string) => {
    if (!id) return;
    await deleteHere(id, () => destroyPhoto({ variables: { input: { id } } }));
    Analytics.track('delete_cover_photo');
  };
  return { handleDestroyCoverPhoto };
}
