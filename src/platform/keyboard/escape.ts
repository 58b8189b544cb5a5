import { BackHandler } from 'react-native';

/** The back button of the device asks what lies on top to close. */
export function onEscape(handler: () => void): () => void {
  const { remove } = BackHandler.addEventListener('hardwareBackPress', () => {
    handler();
    return true;
  });
  return remove;
}
