import { Image as PlatformImage, type ImageProps as PlatformImageProps } from 'expo-image';
import { useState } from 'react';
import { onLogout } from '@/core/session/logout';
import { type ImageInput, imageKey, type ResolvedImageSource, useImageSource } from './imageSource';

// The family's photos don't stay on a device that somebody else may use next.
onLogout(() => Promise.all([PlatformImage.clearMemoryCache(), PlatformImage.clearDiskCache()]));

export interface ImageProps extends Omit<PlatformImageProps, 'source'> {
  source: ImageInput | null | undefined;
  /** Shown until the source is ready, and in place of one that can't be loaded. */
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
  const [failed, setFailed] = useState<ResolvedImageSource['source']>();
  const isFailed = resolved.source !== undefined && resolved.source === failed;
  const shown = (isFailed ? fallbackImageSource : undefined) ?? resolved.source ?? fallbackImageSource;
  if (!shown) return null;
  return (
    <PlatformImage
      key={isFailed ? 'failed' : imageKey(resolved)}
      {...props}
      accessibilityLabel={accessibilityLabel}
      source={shown as PlatformImageProps['source']}
      onError={() => setFailed(resolved.source)}
    />
  );
}
