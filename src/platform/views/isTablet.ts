import { DeviceType, deviceType } from 'expo-device';

/** What the app was started on; turning it changes nothing. */
export const isTablet = deviceType === DeviceType.TABLET;
