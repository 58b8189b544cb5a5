import { networkInterfaces } from 'node:os';

const isThisMachine = (hostname: string) => ['localhost', '127.0.0.1', '[::1]'].includes(hostname);

/** The computer's own address in its network, if it is in one. */
const ownAddress = (): string | undefined =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

/** An address that others can open too, for links that are passed on. */
export function addressForOthers(baseUrl: string, given = process.env.TARVO_PUBLIC_URL): string {
  if (given) return given.replace(/\/+$/, '');
  const url = new URL(baseUrl);
  const address = isThisMachine(url.hostname) ? ownAddress() : undefined;
  if (address) url.hostname = address;
  return url.origin;
}
