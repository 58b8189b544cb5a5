import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { openSettings } from 'expo-linking';
import { errorSentence, TellableError } from '@/core/data/errors';
import { sendError } from '@/core/reporting/crashReporter';
import { type DialogButton, showAlert } from '@/core/state/dialogs';

export type ImageOrigin = 'library' | 'camera';

const refusals = {
  camera: {
    title: 'You have denied permission for Tarvo to use the camera.',
    message: 'To use the camera and send photos later, please update your camera settings.',
  },
  contacts: {
    title: 'You have denied permission for Tarvo to access your contacts.',
    message: 'To invite contacts from your device later, please update your contacts settings.',
  },
  library: {
    title: 'You have denied permission for Tarvo to access your photo library.',
    message: 'To send photos from your photo library later, please update your photo settings.',
  },
};

export function showPermissionsAlert(type: keyof typeof refusals, buttons: readonly DialogButton[]): void {
  const { title, message } = refusals[type];
  showAlert(title, message, buttons);
}

/** What lies in a cloud only can't be picked without a connection. Whoever has refused access was told so already. */
export function tellPickFailure(error: unknown): void {
  sendError(error);
  if (!(error instanceof TellableError))
    showAlert('An error occurred.', errorSentence(error), [{ text: 'Ok' }]);
}

/** After the first tap of a double tap, the second may come for so long. */
const DOUBLE_TAP_MS = 300;
let askedAt = 0;

export async function getImage(
  source: ImageOrigin = 'library',
  allowsEditing = false,
): Promise<[asset: ImagePickerAsset | undefined, isCancelled: boolean]> {
  // It would open another picker over the first.
  if (Date.now() - askedAt < DOUBLE_TAP_MS) return [undefined, true];
  askedAt = Date.now();
  const [ask, open] =
    source === 'library'
      ? [requestMediaLibraryPermissionsAsync, launchImageLibraryAsync]
      : [requestCameraPermissionsAsync, launchCameraAsync];
  if ((await ask()).status !== 'granted') {
    showPermissionsAlert(source, [
      { text: 'Open settings', onPress: () => void openSettings() },
      { text: 'Cancel', style: 'cancel' },
    ]);
    throw new TellableError('Photo permission DENIED');
  }
  const { assets, canceled } = await open({
    mediaTypes: ['images'],
    allowsEditing,
    ...(allowsEditing && { aspect: [1, 1] }),
    quality: 1,
  });
  return [assets?.[0], canceled];
}
