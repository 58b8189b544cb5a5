import { Linking } from 'react-native';

/** Whether links can lead to other apps at all. */
export const hasOtherApps = true;

/** Whether another app answers to such links. */
export const canOpenApp = (link: string): Promise<boolean> => Linking.canOpenURL(link).catch(() => false);
