import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions } from 'react-native';

const SMALLEST_TABLET_SIDE = 600;

export function lockPhoneToPortrait(): void {
  const { width, height } = Dimensions.get('screen');
  if (Math.min(width, height) < SMALLEST_TABLET_SIDE) lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}
