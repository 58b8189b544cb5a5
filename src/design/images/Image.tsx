import { Image as PlatformImage, type ImageProps as PlatformImageProps } from 'expo-image';
import { onLogout } from '@/core/session/logout';
import { type ImageInput, imageKey, useImageSource } from './imageSource';

// The family's photos don't stay on a device that somebody else may use next.
onLogout(() => Promise.all([PlatformImage.clearMemoryCache(), PlatformImage.clearDiskCache()]));

export interface ImageProps extends Omit<PlatformImageProps, 'source'> {
  source: ImageInput | null | undefined;
  /** Shown until the source is ready. */
  fallbackImageSource?: ImageInput | undefined;
  /** The address carries its signature already. */
  isSignedURL?: boolean | undefined;
}

/** Without a label it is an ornament, which screen readers pass over. */
export function Image({
  source,
  fallbackImageSource,
  isSignedURL,
  accessibilityLabel = '',
  ...props
}: ImageProps) {
  const resolved = useImageSource({ source, isSignedURL });
  const shown = resolved.source ?? fallbackImageSource;
  if (!shown) return null;
  return (
    <PlatformImage
      key={imageKey(resolved)}
      {...props}
      accessibilityLabel={accessibilityLabel}
      source={shown as PlatformImageProps['source']}
    />
  );
}
