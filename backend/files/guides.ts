// Short films that show a new family around. The app carries them too.
import { join } from 'node:path';
import type { Context } from '../context.ts';
import { HttpError, type Route } from '../http.ts';
import { openFile } from './files.ts';
import { part } from './part.ts';

const FILMS = join(import.meta.dirname, '../../src/assets/videos');
const PATH = '/guides/';

export const GUIDES = ['education-together', 'education-tools', 'education-invite'];

export const guideUrl = ({ baseUrl }: Pick<Context, 'baseUrl'>, name: string): string =>
  `${baseUrl}${PATH}${name}.mp4`;

const sendGuide: Route = async ({ request, url }) => {
  const name = GUIDES.find((guide) => url.pathname === `${PATH}${guide}.mp4`);
  const film = name && (await openFile(join(FILMS, `${name}.mp4`)));
  if (!film) throw new HttpError(404, 'No such film');
  const { headers, ...answer } = part(film, request.headers.range);
  return {
    ...answer,
    headers: { ...headers, 'content-type': 'video/mp4', 'cache-control': 'max-age=86400' },
  };
};

export const guideRoutes = { [`GET ${PATH}*` as const]: sendGuide };
