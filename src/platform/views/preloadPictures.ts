import { Asset } from 'expo-asset';

/** The pictures ship with the app; reading them before the first screen keeps them from popping in later. */
export const preloadPictures = (pictures: readonly number[]): Promise<unknown> =>
  Asset.loadAsync([...pictures]);
