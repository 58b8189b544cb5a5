// Where a sign-in may lead back to: the app itself, and apps that this machine serves.
import { isIP } from 'node:net';
import { hostname } from 'node:os';

function isThisMachine(host: string, baseUrl: string): boolean {
  if (['localhost', '127.0.0.1', '[::1]'].includes(host)) return true;
  if (host !== new URL(baseUrl).hostname) return false;
  const own = hostname().toLowerCase();
  return isIP(host.replace(/^\[|\]$/g, '')) > 0 || host === own || host === `${own}.local`;
}

export function isKnownRedirect(redirect: string, baseUrl: string): boolean {
  if (redirect === 'tarvo://auth' || redirect === `${baseUrl}/auth`) return true;
  if (!URL.canParse(redirect)) return false;
  const { protocol, hostname: host, pathname, search, hash, username } = new URL(redirect);
  if (search || hash || username || !isThisMachine(host, baseUrl)) return false;
  return (protocol === 'http:' && pathname === '/auth') || (protocol === 'exp:' && pathname === '/--/auth');
}
