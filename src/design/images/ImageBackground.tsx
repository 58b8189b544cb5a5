import {
  ImageBackground as PlatformBackground,
  type ImageBackgroundProps as PlatformBackgroundProps,
} from 'expo-image';
import { type ImageInput, imageKey, useImageSource } from './imageSource';

export interface ImageBackgroundProps extends Omit<PlatformBackgroundProps, 'source'> {
  source: ImageInput | null | undefined;
  isSignedURL?: boolean | undefined;
}

/** Draws nothing, children included, until its picture is ready. */
export function ImageBackground({ source, isSignedURL, ...props }: ImageBackgroundProps) {
  const resolved = useImageSource({ source, isSignedURL });
  return resolved.source ? (
    <PlatformBackground key={imageKey(resolved)} accessibilityLabel="" {...props} source={resolved.source} />
  ) : null;
}
