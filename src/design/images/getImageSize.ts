import { Image } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/** In pixels; 0 by 0 for what can't be loaded. */
export const getImageSize = (uri: string) =>
  new Promise<Size>((resolve) => {
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      () => resolve({ width: 0, height: 0 }),
    );
  });
