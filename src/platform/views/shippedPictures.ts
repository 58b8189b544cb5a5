import { Asset } from 'expo-asset';

/** Read before the first screen, pictures that ship with the app don't pop in later. */
export const readPictures = (pictures: readonly number[]): Promise<unknown> => Asset.loadAsync([...pictures]);

/** They are on the phone. */
export async function fetchPictures(_pictures: readonly unknown[]): Promise<void> {}
