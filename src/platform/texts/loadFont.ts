import { type FontSource, loadAsync } from 'expo-font';

export const loadFont = (family: string, file: FontSource): Promise<void> => loadAsync({ [family]: file });
