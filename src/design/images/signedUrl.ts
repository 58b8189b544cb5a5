import { HOST, IMAGE_SIGNING_URL } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { inTime } from '@/core/timing/inTime';

const STORAGE_DOMAIN = 'amazonaws.com';
// These are public, so their plain addresses work.
const PUBLIC = /avatar|icon|recipes/;

/** The storage key behind an address that has to be signed before it can be read. */
export function getImageKeyForS3UrlSigning(url: string): string | undefined {
  if (PUBLIC.test(url)) return undefined;
  const start = url.indexOf(`${STORAGE_DOMAIN}/`);
  if (start < 0) return undefined;
  return url.slice(start + STORAGE_DOMAIN.length + 1).split('?')[0] || undefined;
}

const underWay = new Map<string, Promise<string | undefined>>();

/** A face that stands beside many messages is asked for once. */
export function getSignedUrl(request: { keys: [string] }): Promise<string | undefined> {
  const [key] = request.keys;
  const url = underWay.get(key) ?? sign(request).finally(() => underWay.delete(key));
  underWay.set(key, url);
  return url;
}

async function sign(request: { keys: [string] }): Promise<string | undefined> {
  try {
    const answer = fetch(`${HOST}/${IMAGE_SIGNING_URL}`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        Authorization: `Bearer ${reactiveTokenResponse().accessToken || ''}`,
      },
      body: JSON.stringify(request),
    });
    const response = await inTime(answer);
    const text = await inTime(response.text());
    if (!text) {
      const { status, statusText } = response;
      throw new Error(JSON.stringify({ status, statusText, key: request.keys[0] }, null, 2));
    }
    return JSON.parse(text).signed_url;
  } catch (error) {
    console.warn('Could not get signed URL', error);
    sendError('Could not get signed URL', undefined, { error: String(error) });
    return undefined;
  }
}

/** The address to show an image from: signed where it must be, otherwise as it is. */
export async function loadImageFromURI(uri: string, { isSignedURL = false } = {}): Promise<string> {
  const key = isSignedURL ? undefined : getImageKeyForS3UrlSigning(uri);
  return (key && (await getSignedUrl({ keys: [key] }))) || uri;
}
