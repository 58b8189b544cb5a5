// The exported web app. The paths of its screens are its own business, so an unknown one gets the start page.
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { type Answer, type Call, HttpError } from '../http.ts';
import { pack, takesPacked } from '../packed.ts';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
};
const compressible = /\.(css|html|js|json|svg|ttf)$/;

export function staticFiles(folder: string): (call: Call) => Promise<Answer> {
  const packed = new Map<string, Promise<Buffer>>();
  return async ({ request, url }) => {
    const asked = join(folder, normalize(decodeURIComponent(url.pathname)));
    const found = await readFile(asked).catch(() => undefined);
    // Files below these folders carry a hash of their content in their names.
    const lasting = /^\/(_expo\/static|assets)\//.test(url.pathname);
    if (lasting && !found) throw new HttpError(404, 'This file belongs to another version of the app');
    const path = found ? asked : join(folder, 'index.html');
    const body = found ?? (await readFile(path));
    const headers: Record<string, string> = {
      'content-type': types[extname(path)] ?? 'application/octet-stream',
      'cache-control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (!compressible.test(path) || !takesPacked(request)) return { headers, body };
    const small = packed.get(path) ?? pack(body);
    if (lasting) packed.set(path, small);
    return { headers: { ...headers, 'content-encoding': 'gzip' }, body: await small };
  };
}
