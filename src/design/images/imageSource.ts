import type { ImageSource } from 'expo-image';
import { useEffect, useState } from 'react';
import { Subscription, take } from 'rxjs';
import { changes } from '@/core/data/changes';
import { onLogout } from '@/core/session/logout';
import { getImageSize, type Size } from './getImageSize';
import { getImageKeyForS3UrlSigning, loadImageFromURI } from './signedUrl';

/** A remote or local address, or a picture that ships with the app: in a browser one that knows its size. */
export type ImageInput = ({ uri?: string | null | undefined } & Partial<Size>) | number;

export interface ResolvedImageSource {
  source: ImageSource | number | undefined;
  dimensions: Size;
}

/** A failed image stays empty for good: the one that loads after it has to be drawn as another. */
export const imageKey = ({ dimensions }: ResolvedImageSource): string =>
  dimensions.width > 0 ? 'loaded' : 'unknown';

const unresolved: ResolvedImageSource = { source: undefined, dimensions: { width: 0, height: 0 } };

/** Less than any signed address is good for. */
const GOOD_MS = 6 * 60 * 60 * 1000;

// Lets pictures that come back show at once, also without a connection.
const sources = new Map<string, { image: ResolvedImageSource; until: number }>();
onLogout(() => sources.clear());

function knownSource(source: Exclude<ImageInput, number>): ResolvedImageSource | undefined {
  const { uri, width, height } = source;
  if (!uri) return undefined;
  if (width && height && !sources.has(uri))
    sources.set(uri, {
      image: { source: { uri }, dimensions: { width, height } },
      until: Number.POSITIVE_INFINITY,
    });
  const entry = sources.get(uri);
  return entry && entry.until > Date.now() ? entry.image : undefined;
}

export async function resolveImageSource(uri: string, isSignedURL = false): Promise<ResolvedImageSource> {
  const address = await loadImageFromURI(uri, { isSignedURL });
  const resolved = { source: { uri: address }, dimensions: await getImageSize(address) };
  const isSigned = isSignedURL || address !== uri || !getImageKeyForS3UrlSigning(uri);
  // What failed is tried again the next time.
  if (isSigned && resolved.dimensions.width > 0) {
    sources.set(address, { image: resolved, until: Number.POSITIVE_INFINITY });
    if (address !== uri) sources.set(uri, { image: resolved, until: Date.now() + GOOD_MS });
  }
  return resolved;
}

/**
 * Signs and measures an image. Until a new address is ready, the image before it stays. One that can't be loaded is
 * tried again when the connection is back.
 */
export function useImageSource({
  source,
  isSignedURL = false,
}: {
  source: ImageInput | null | undefined;
  isSignedURL?: boolean | undefined;
}): ResolvedImageSource {
  const address = typeof source === 'object' && source ? source : {};
  const { uri } = address;
  const cached = knownSource(address);
  const [shown, setShown] = useState(cached ?? unresolved);
  if (cached && shown !== cached) setShown(cached);

  useEffect(() => {
    if (!uri) return;
    const retries = new Subscription();
    const load = async () => {
      // Since this was drawn, it may have been loaded for another place.
      const image = knownSource({ uri }) ?? (await resolveImageSource(uri, isSignedURL));
      if (retries.closed) return;
      setShown(image);
      if (image.dimensions.width === 0) retries.add(changes.pipe(take(1)).subscribe(load));
    };
    load();
    return () => retries.unsubscribe();
  }, [uri, isSignedURL]);

  if (uri) return shown;
  return source ? { ...unresolved, source: source as ImageSource | number } : unresolved;
}
