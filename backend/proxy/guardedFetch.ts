// Reads addresses that people have typed or pasted, and nothing that only this computer can see.
import { type LookupAddress, lookup } from 'node:dns';
import { type IncomingHttpHeaders, type IncomingMessage, request as requestHttp } from 'node:http';
import { request as requestHttps } from 'node:https';
import { BlockList, isIP, type LookupFunction } from 'node:net';
import { networkInterfaces } from 'node:os';
import { createBrotliDecompress, createUnzip } from 'node:zlib';
import { HttpError } from '../http.ts';

const MAX_BYTES = 5 * 1024 * 1024;
const MAX_MS = 10_000;
const MAX_REDIRECTS = 5;

/** Names that lead to this computer: tests add those of their own pages. */
export const hostsOfTests = new Set<string>();

const closed = new BlockList();
const closedNetworks: readonly [network: string, prefix: number][] = [
  ['0.0.0.0', 8],
  ['10.0.0.0', 8],
  ['100.64.0.0', 10],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.0.0.0', 24],
  ['192.168.0.0', 16],
  ['198.18.0.0', 15],
  ['224.0.0.0', 3],
  ['::', 96],
  ['64:ff9b::', 96],
  ['64:ff9b:1::', 48],
  ['2001::', 32],
  ['2002::', 16],
  ['fc00::', 7],
  ['fe80::', 9],
  ['ff00::', 8],
];
for (const [network, prefix] of closedNetworks)
  closed.addSubnet(network, prefix, network.includes(':') ? 'ipv6' : 'ipv4');

const refusal = () => new HttpError(403, "This address isn't open to everybody");

/** This computer may also be reached by an address that others see. */
function isOwn(address: string): boolean {
  const own = new BlockList();
  for (const one of Object.values(networkInterfaces()).flat())
    if (one) own.addAddress(one.address, one.family === 'IPv6' ? 'ipv6' : 'ipv4');
  return own.check(address, isIP(address) === 6 ? 'ipv6' : 'ipv4');
}

export const isClosed = (address: string): boolean =>
  closed.check(address, isIP(address) === 6 ? 'ipv6' : 'ipv4') || isOwn(address);

/** Checks the very addresses that are then connected to: a name may mean something else a moment later. */
const lookupOpen: LookupFunction = (host, options, callback) => {
  const answer = (found: readonly LookupAddress[]) => {
    const [first] = found;
    if (options.all) callback(null, [...found]);
    else callback(null, first?.address ?? '', first?.family);
  };
  if (hostsOfTests.has(host)) return answer([{ address: '127.0.0.1', family: 4 }]);
  lookup(host, { ...options, all: true }, (error, found) => {
    if (error) callback(error, []);
    else if (found.some(({ address }) => isClosed(address))) callback(refusal(), []);
    else answer(found);
  });
};

function readAddress(text: string, base?: URL): URL {
  const url = URL.parse(text, base?.href);
  if (!url || !/^https?:$/.test(url.protocol)) throw new HttpError(400, 'This is no web address');
  const host = url.hostname.replace(/^\[|\]$/g, '');
  if (isIP(host) && isClosed(host)) throw refusal();
  return url;
}

const open = (url: URL, headers: Record<string, string>, signal: AbortSignal) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const request = url.protocol === 'https:' ? requestHttps : requestHttp;
    const options = {
      headers: { 'accept-encoding': 'gzip, deflate, br', ...headers },
      lookup: lookupOpen,
      // A connection that somebody else opened may lead anywhere.
      agent: false as const,
      signal,
    };
    request(url, options, resolve)
      .on('error', reject)
      // Nobody asked for another protocol.
      .on('upgrade', (_, socket) => {
        socket.destroy();
        reject(new HttpError(502, "This address doesn't answer"));
      })
      .end();
  });

async function readBody(response: IncomingMessage, maxBytes: number): Promise<Buffer> {
  const encoding = response.headers['content-encoding'];
  const unpack = encoding === 'br' ? createBrotliDecompress() : createUnzip();
  const isPacked = encoding && encoding !== 'identity';
  if (isPacked) response.on('error', (error) => unpack.destroy(error)).pipe(unpack);
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of isPacked ? unpack : response) {
    size += chunk.length;
    if (size > maxBytes) throw new HttpError(413, 'This page is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

interface Limits {
  headers?: Record<string, string>;
  maxBytes?: number;
  /** For everything together. */
  maxMs?: number;
}

export interface ForeignAnswer {
  status: number;
  /** Where the last redirect led. */
  url: string;
  headers: IncomingHttpHeaders;
  body: Buffer;
}

/** Gets a page of the web. Failures are such as the caller may be told. */
export async function guardedFetch(
  address: string,
  { headers = {}, maxBytes = MAX_BYTES, maxMs = MAX_MS }: Limits = {},
): Promise<ForeignAnswer> {
  const signal = AbortSignal.timeout(maxMs);
  let response: IncomingMessage | undefined;
  try {
    let url = readAddress(address);
    for (let hops = 0; hops <= MAX_REDIRECTS; hops += 1) {
      response = await open(url, headers, signal);
      const { statusCode: status = 502, headers: answered } = response;
      if (status < 300 || status >= 400 || !answered.location)
        return { status, url: url.href, headers: answered, body: await readBody(response, maxBytes) };
      response.destroy();
      url = readAddress(answered.location, url);
    }
    throw new HttpError(502, 'This address leads in circles');
  } catch (error) {
    if (error instanceof HttpError) throw error;
    if (signal.aborted) throw new HttpError(504, "This address doesn't answer in time");
    throw new HttpError(502, "This address doesn't answer");
  } finally {
    response?.destroy();
  }
}
