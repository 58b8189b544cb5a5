import type { Answer } from '../http.ts';

/** Players of films ask for one part after the other. */
export function part(bytes: Uint8Array, range: string | undefined): Answer {
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (!from && !to) return { headers: { 'accept-ranges': 'bytes' }, body: bytes };
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const end = from && to ? Math.min(Number(to) + 1, bytes.length) : bytes.length;
  if (start >= end) return { status: 416, headers: { 'content-range': `bytes */${bytes.length}` } };
  const headers = { 'accept-ranges': 'bytes', 'content-range': `bytes ${start}-${end - 1}/${bytes.length}` };
  return { status: 206, headers, body: bytes.subarray(start, end) };
}
