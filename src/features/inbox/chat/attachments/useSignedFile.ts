import { useEffect, useState } from 'react';
import { Subscription, take, timer } from 'rxjs';
import { changes } from '@/core/data/changes';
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

/** The address from which a stored file can be read now. A chat may lie open for days, or without a connection. */
export function useSignedFile(key: string): string | undefined {
  const [signed, setSigned] = useState({ key, url: urlOf(key) });
  if (signed.key !== key) setSigned({ key, url: urlOf(key) });
  useEffect(() => {
    const waiting = new Subscription();
    const sign = async () => {
      const url = await getSignedUrl({ keys: [signed.key] });
      if (url) known.set(signed.key, { url, until: Date.now() + GOOD_MS });
      if (waiting.closed) return;
      if (url) setSigned({ key: signed.key, url });
      else waiting.add(changes.pipe(take(1)).subscribe(sign));
    };
    const { until = 0 } = known.get(signed.key) ?? {};
    waiting.add(timer(Math.max(until - Date.now(), 0)).subscribe(sign));
    return () => waiting.unsubscribe();
  }, [signed]);
  return signed.url;
}
