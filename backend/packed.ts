import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { gzip, gzipSync } from 'node:zlib';
import type { Answer } from './http.ts';

/** Shorter ones fit into one packet of the network as they are. */
const WORTH_IT = 1000;

export const pack = promisify(gzip);

export const takesPacked = ({ headers }: IncomingMessage): boolean =>
  /\bgzip\b/.test(String(headers['accept-encoding']));

/** Pictures are packed already, also within a drawing. */
const isText = (headers: Answer['headers']): boolean => /json|html/.test(headers?.['content-type'] ?? '');

/**
 * The answer as it travels: each tap in a shop reads the same long texts again. Packing takes a tenth of a millisecond,
 * less than it would to have it done beside.
 */
export function packed(request: IncomingMessage, answer: Answer): Answer {
  const { headers, body } = answer;
  if (typeof body !== 'string' || body.length < WORTH_IT || !isText(headers) || !takesPacked(request))
    return answer;
  return { ...answer, headers: { ...headers, 'content-encoding': 'gzip' }, body: gzipSync(body) };
}
