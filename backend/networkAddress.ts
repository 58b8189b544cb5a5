import type { IncomingMessage } from 'node:http';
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
export function isOwnName(host: string, given = process.env.TARVO_PUBLIC_URL): boolean {
  const name = URL.parse(`http://${host}`)?.hostname.replace(/^\[|\]$/g, '') ?? '';
  const machine = hostname().toLowerCase();
  const known = ['localhost', machine, `${machine}.local`, given && URL.parse(given)?.hostname];
  return isIP(name) !== 0 || known.includes(name);
}

/** Whether somebody at this very computer asks, and not a proxy for somebody else. */
export function isAskedHere({ headers, socket }: IncomingMessage): boolean {
  const name = URL.parse(`http://${headers.host}`)?.hostname ?? '';
  const isOwnSocket = /^(::1|(::ffff:)?127\.0\.0\.1)$/.test(socket.remoteAddress ?? '');
  return isOwnSocket && isThisMachine(name) && !headers['x-forwarded-for'];
}

/** An address that others can open too, for links that are passed on. */
export function addressForOthers(baseUrl: string, given = process.env.TARVO_PUBLIC_URL): string {
  if (given) return given.replace(/\/+$/, '');
  const url = new URL(baseUrl);
  const address = isThisMachine(url.hostname) ? ownAddress() : undefined;
  if (address) url.hostname = address;
  return url.origin;
}
