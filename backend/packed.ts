import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Answer } from './http.ts';

/** Shorter ones fit into one packet of the network as they are. */
const WORTH_IT = 1000;

export const pack = promisify(gzip);

export const takesPacked = ({ headers }: IncomingMessage): boolean =>
  /\bgzip\b/.test(String(headers['accept-encoding']));

/** The answer as it travels: each tap in a shop reads the same long texts again. */
export async function packed(request: IncomingMessage, answer: Answer): Promise<Answer> {
  const { headers, body } = answer;
  if (typeof body !== 'string' || body.length < WORTH_IT || !takesPacked(request)) return answer;
  return { ...answer, headers: { ...headers, 'content-encoding': 'gzip' }, body: await pack(body) };
}
