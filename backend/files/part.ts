import type { Answer } from '../http.ts';

/** Players of films ask for one part after the other. */
export function part(file: Blob, range: string | undefined): Answer {
  const { size } = file;
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  const headers = (length: number) => ({ 'accept-ranges': 'bytes', 'content-length': String(length) });
  if (!from && !to) return { headers: headers(size), body: file.stream() };
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to) + 1, size) : size;
  if (start >= end) return { status: 416, headers: { 'content-range': `bytes */${size}` } };
  return {
    status: 206,
    headers: { ...headers(end - start), 'content-range': `bytes ${start}-${end - 1}/${size}` },
    body: file.slice(start, end).stream(),
  };
}
