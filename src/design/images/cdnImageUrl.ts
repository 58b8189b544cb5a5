import { IMGIX_DOMAIN, IMGIX_TOKEN } from '@/core/config/constants';
import type { AspectRatio } from './aspectRatio';
import { md5 } from './md5';

/** The address at which the image service gives a public image cropped to a ratio. Without a service, the image's own. */
export async function getCDNImageUrl(url: string, ar: AspectRatio = '1:1'): Promise<string> {
  if (!IMGIX_DOMAIN) return url;
  const request = `/${encodeURIComponent(url)}?fit=crop&ar=${encodeURIComponent(ar)}`;
  const signature = IMGIX_TOKEN && `&s=${md5(IMGIX_TOKEN + request)}`;
  return `https://${IMGIX_DOMAIN}${request}${signature}`;
}
