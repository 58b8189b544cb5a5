import { useEffect, useState } from 'react';
import { onLogout } from '@/core/session/logout';
import { getSignedUrl } from '@/design/images/signedUrl';

/** Less than any address is good for. */
const GOOD_MS = 6 * 60 * 60 * 1000;

const known = new Map<string, { url: string; until: number }>();
onLogout(() => known.clear());

const urlOf = (key: string) => {
  const entry = known.get(key);
  return entry && entry.until > Date.now() ? entry.url : undefined;
};

/** The address from which a stored file can be read now. */
export function useSignedFile(key: string): string | undefined {
  const [signed, setSigned] = useState({ key, url: urlOf(key) });
  if (signed.key !== key) setSigned({ key, url: urlOf(key) });
  const isMissing = !signed.url;
  useEffect(() => {
    if (!isMissing) return;
    let isWanted = true;
    getSignedUrl({ keys: [key] }).then((url) => {
      if (!url) return;
      known.set(key, { url, until: Date.now() + GOOD_MS });
      if (isWanted) setSigned({ key, url });
    });
    return () => {
      isWanted = false;
    };
  }, [key, isMissing]);
  return signed.url;
}
