import { Linking } from 'react-native';

/** Whether another app answers to such links. */
export const canOpenApp = (link: string): Promise<boolean> => Linking.canOpenURL(link).catch(() => false);
