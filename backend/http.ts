import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Service } from './service.ts';

const KB = 1024;
/** Nobody fills the memory from outside: forms are short, only files are large. */
export const LIMITS = { form: 64 * KB, json: 2 * KB * KB, file: 100 * KB * KB };

export interface Call {
  request: IncomingMessage;
  url: URL;
  /** Where the caller reaches the service, without a slash at the end. */
  baseUrl: string;
  /** At most as many bytes as named. */
  body: (limit: number) => Promise<Buffer>;
}

export interface Answer {
  status?: number;
  headers?: Record<string, string>;
  /** What is long goes piece by piece, as fast as the caller takes it. */
  body?: string | Uint8Array | AsyncIterable<string | Uint8Array>;
}

export type Route = (call: Call, service: Service) => Answer | Promise<Answer>;

/** Answers by method and path. A path that ends in "/*" holds for everything below it. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Route>;

/** A failure that the caller is told about. */
export class HttpError extends Error {
  readonly status: number;
  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

export const json = (value: unknown, status = 200, headers: Record<string, string> = {}): Answer => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8', ...headers },
  body: JSON.stringify(value),
});

export const html = (body: string, status = 200): Answer => ({
  status,
  headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  body,
});

export const redirect = (location: string): Answer => ({
  status: 303,
  headers: { location, 'cache-control': 'no-store' },
});

/** What is sent, piece by piece, and at most as many bytes as named. */
export async function* piecesOf(
  request: IncomingMessage,
  limit: number,
): AsyncGenerator<Buffer<ArrayBuffer>> {
  let size = 0;
  try {
    for await (const piece of request.iterator({ destroyOnReturn: false })) {
      size += piece.length;
      if (size > limit) throw new HttpError(413, 'This is too large to be kept here.');
      yield piece;
    }
  } finally {
    // A browser reads no answer before it has sent everything: it would take this for a lost connection.
    request.resume();
  }
}

export const readBody = async (request: IncomingMessage, limit: number): Promise<Buffer> =>
  Buffer.concat(await Array.fromAsync(piecesOf(request, limit)));

export async function readJson({ body }: Call): Promise<Record<string, unknown>> {
  const text = (await body(LIMITS.json)).toString();
  try {
    const value: unknown = JSON.parse(text);
    if (typeof value === 'object' && value !== null && !Array.isArray(value))
      return value as Record<string, unknown>;
  } catch {}
  throw new HttpError(400, 'The body is no JSON object');
}

export async function readForm({ body }: Call): Promise<URLSearchParams> {
  return new URLSearchParams((await body(LIMITS.form)).toString());
}

export interface SentFile {
  name: string;
  bytes: Buffer;
}

const MOST_FIELDS = 1000;

/** A form that may bring a file. */
export async function readFormWithFile(
  { request, body }: Call,
  limit: number,
): Promise<{ fields: URLSearchParams; file?: SentFile }> {
  const boundary = /boundary="?([^";]+)/.exec(request.headers['content-type'] ?? '')?.[1];
  // Each part then begins behind a line break, the first one too.
  const bytes = Buffer.concat([Buffer.from('\r\n'), await body(limit)]);
  const mark = `\r\n--${boundary}`;
  const fields = new URLSearchParams();
  let file: SentFile | undefined;
  let begin = boundary ? bytes.indexOf(mark) : -1;
  for (let count = 0; begin >= 0 && count < MOST_FIELDS; count += 1) {
    const head = begin + mark.length;
    if (bytes.toString('latin1', head, head + 2) === '--') return { fields, file };
    const content = bytes.indexOf('\r\n\r\n', head) + 4;
    const end = content < 4 ? -1 : bytes.indexOf(mark, content);
    if (end < 0) break;
    const header = bytes.toString('utf8', head, content);
    const [, name = ''] = / name="([^"]*)"/.exec(header) ?? [];
    const [, fileName] = / filename="([^"]*)"/.exec(header) ?? [];
    if (fileName === undefined) fields.append(name, bytes.toString('utf8', content, end));
    else if (end > content) file = { name: fileName, bytes: bytes.subarray(content, end) };
    begin = end;
  }
  throw new HttpError(400, 'The form is incomplete');
}

/** Pages for people: what another page could read there would sign it in. */
const PAGES = /^\/(oauth\/authorize|mailbox|invitation|orders|webview)(\/|\?|$)/;

/** Other origins may call everything else: who may do what is decided by tokens, never by cookies. */
export function allowOrigins(request: IncomingMessage, response: ServerResponse): void {
  if (PAGES.test(request.url ?? '')) return;
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-expose-headers', 'X-Subscription-ID');
  if (request.method !== 'OPTIONS') return;
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-max-age', '86400');
}

export function findRoute(routes: Routes, method: string, path: string): Route | undefined {
  const byName = routes as Record<string, Route | undefined>;
  const exact = byName[`${method} ${path}`];
  if (exact) return exact;
  for (let end = path.lastIndexOf('/'); end >= 0; end = path.lastIndexOf('/', end - 1)) {
    const route = byName[`${method} ${path.slice(0, end)}/*`];
    if (route || end === 0) return route;
  }
}
