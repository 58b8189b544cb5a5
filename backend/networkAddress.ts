import { isIP } from 'node:net';
import { hostname, networkInterfaces } from 'node:os';

const isThisMachine = (hostname: string) => ['localhost', '127.0.0.1', '[::1]'].includes(hostname);

/** The computer's own address in its network, if it is in one. */
const ownAddress = (): string | undefined =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

/**
 * Whether a caller means this service: a web page of strangers may lead its own name here, to read what a browser
 * shows to this computer.
 */
export function isOwnName(host: string, publicUrl = process.env.TARVO_PUBLIC_URL): boolean {
  const name = URL.parse(`http://${host}`)?.hostname.replace(/^\[|\]$/g, '') ?? '';
  const machine = hostname().toLowerCase();
  const ownNames = ['localhost', machine, `${machine}.local`, publicUrl && URL.parse(publicUrl)?.hostname];
  return isIP(name) !== 0 || ownNames.includes(name);
}

/** An address that others can open too, for links that are passed on. */
export function addressForOthers(baseUrl: string, publicUrl = process.env.TARVO_PUBLIC_URL): string {
  if (publicUrl) return publicUrl.replace(/\/+$/, '');
  const url = new URL(baseUrl);
  const address = isThisMachine(url.hostname) ? ownAddress() : undefined;
  if (address) url.hostname = address;
  return url.origin;
}
