import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { pipeline } from 'node:stream';
import { openChatChannels } from './chat/chatChannels.ts';
import { chatRoutes } from './chat/chatRoutes.ts';
import { DAY, HOUR } from './dates/dates.ts';
import { resumeRequests } from './domains/ai/requests.ts';
import { keepCalendarsFresh } from './domains/calendars/readAgain.ts';
import { failure } from './failure.ts';
import { fileRoutes } from './files/fileRoutes.ts';
import { dropArriving, filesInFolder, filesInMemory } from './files/files.ts';
import { staticFiles } from './files/staticFiles.ts';
import { graphqlRoute } from './graphql/graphqlRoute.ts';
import {
  type Answer,
  allowOrigins,
  type Call,
  findRoute,
  HttpError,
  html,
  json,
  LIMITS,
  type Routes,
  readBody,
  readForm,
} from './http.ts';
import { Realtime } from './live/realtime.ts';
import { Subscriptions } from './live/subscriptions.ts';
import { Mailbox } from './mailbox.ts';
import { addressForOthers, isOwnName } from './networkAddress.ts';
import { packed } from './packed.ts';
import { otherNamePage } from './pages/otherName.ts';
import { pageRoutes, pagesWithoutApp } from './pages/routes.ts';
import { proxyRoutes } from './proxy/routes.ts';
import type { WeatherSource } from './proxy/weatherSource.ts';
import { withDemoPictures } from './seed/pictures.ts';
import { seed } from './seed/seed.ts';
import { Service } from './service.ts';
import { oauthRoutes } from './signIn/oauth.ts';
import { sessionOf } from './signIn/sessions.ts';
import { tidy } from './storage/housekeeping.ts';
import { filesBeside, type Store } from './storage/store.ts';

export interface Fault {
  /** Answers with this status instead of carrying the request out. */
  status?: number;
  /** Answers with this GraphQL error instead of carrying the request out. */
  error?: string;
  /** Carries the request out and holds the answer back until then. */
  after?: Promise<unknown>;
}

export interface Asked {
  path: string;
  operationName?: string;
  variables?: Record<string, unknown>;
}

export interface Options {
  /** 0 takes any free port. */
  port?: number;
  /** Reachable from other devices too. */
  open?: boolean;
  /** The database; uploads lie in a folder beside it. */
  file?: string;
  /** Writes the demo family into an empty database and lets its members sign in by a tap. */
  demo?: boolean;
  now?: () => Date;
  /** An exported web app, to be served from the same address. */
  staticDir?: string;
  /** Prints letters, such as those with confirmation codes. */
  printLetters?: boolean;
  /** Where real weather and places come from. */
  weather?: WeatherSource | undefined;
  /** For tests: what goes wrong with a request. */
  fault?: (asked: Asked) => Fault | undefined;
}

export interface Backend {
  url: string;
  port: number;
  store: Store;
  service: Service;
  close: () => Promise<void>;
}

export async function startBackend(options: Options = {}): Promise<Backend> {
  const { port = 0, file = ':memory:', demo = false, now = () => new Date() } = options;
  const service = new Service({
    file,
    files: withDemoPictures(file === ':memory:' ? filesInMemory() : filesInFolder(filesBeside(file))),
    mailbox: new Mailbox(options.printLetters ?? false),
    now,
    demo,
    weather: options.weather,
    open: options.open,
  });
  // Not before the store is open: another service may be at work on the same data.
  if (file !== ':memory:') await dropArriving(filesBeside(file));
  if (demo && service.store.table('people').size === 0) seed(service.store, now());
  const realtime = new Realtime(service.store);
  const subscriptions = new Subscriptions(service, realtime);
  openChatChannels(service, realtime);
  const app = options.staticDir ? staticFiles(options.staticDir) : undefined;
  const routes: Routes = {
    ...oauthRoutes,
    ...fileRoutes,
    ...chatRoutes,
    ...pageRoutes,
    ...(app ? {} : pagesWithoutApp),
    ...proxyRoutes,
    'POST /graphql': graphqlRoute(subscriptions),
    'POST /api/v1/pusher_auth': async (call) => {
      const form = await readForm(call);
      const channel = form.get('channel_name') ?? '';
      const session = sessionOf(service.store, call.request.headers.authorization, now());
      const proof = session && realtime.authorise(session, form.get('socket_id') ?? '', channel);
      if (!proof) throw new HttpError(403, 'This channel belongs to somebody else');
      return json(proof);
    },
  };

  async function answer(call: Call): Promise<Answer> {
    const { method = 'GET' } = call.request;
    if (method === 'OPTIONS') return { status: 204 };
    const route = findRoute(routes, method === 'HEAD' ? 'GET' : method, call.url.pathname);
    if (route) return route(call, service);
    if (app && (method === 'GET' || method === 'HEAD')) return app(call);
    throw new HttpError(404, 'There is nothing at this address');
  }

  // A film takes long on a slow line.
  const server = createServer({ requestTimeout: HOUR }, async (request, response) => {
    const { host = 'localhost' } = request.headers;
    if (!isOwnName(host))
      return send(response, html(otherNamePage(host, addressForOthers(service.url)), 421));
    allowOrigins(request, response);
    try {
      const call = callOf(request);
      const fault = options.fault?.(await askedOf(call));
      if (fault?.status) throw new HttpError(fault.status, 'Out of order');
      const answered = fault?.error
        ? json({ data: null, errors: [{ message: fault.error }] })
        : await answer(call);
      await fault?.after;
      send(response, answered);
    } catch (error) {
      send(response, failure(request, error));
    }
  });
  server.on('upgrade', (request, socket, head) => realtime.upgrade(request, socket, head));
  await new Promise<void>((resolve, reject) =>
    server.once('error', reject).listen({ port, host: options.open ? undefined : '127.0.0.1' }, resolve),
  );
  const { port: openPort } = server.address() as AddressInfo;
  service.url = `http://127.0.0.1:${openPort}`;
  resumeRequests(service);
  keepCalendarsFresh(service);
  const cleanUp = () => {
    try {
      tidy(service);
      subscriptions.tidy();
    } catch (error) {
      console.error('Clearing away has failed:', error);
    }
  };
  cleanUp();
  service.onChanges((changes) => {
    if (changes.some(({ what }) => what === 'personGone')) cleanUp();
  });
  const daily = setInterval(cleanUp, DAY).unref();

  return {
    url: service.url,
    port: openPort,
    store: service.store,
    service,
    close: async () => {
      const closed = new Promise((resolve) => server.close(resolve));
      clearInterval(daily);
      realtime.close();
      server.closeAllConnections();
      await closed;
      service.close();
    },
  };
}

function callOf(request: IncomingMessage): Call {
  const { host = 'localhost' } = request.headers;
  const secure = request.headers['x-forwarded-proto'] === 'https';
  const baseUrl = `${secure ? 'https' : 'http'}://${host}`;
  if (!URL.canParse(request.url ?? '', baseUrl)) throw new HttpError(400, 'This is no address');
  let body: Promise<Buffer> | undefined;
  return {
    request,
    baseUrl,
    url: new URL(request.url ?? '', baseUrl),
    body: (limit) => {
      body ??= readBody(request, limit);
      return body;
    },
  };
}

async function askedOf({ url, body }: Call): Promise<Asked> {
  const path = url.pathname;
  return path === '/graphql' ? { ...JSON.parse((await body(LIMITS.json)).toString()), path } : { path };
}

function send(response: ServerResponse, answer: Answer): void {
  const { status = 200, headers = {}, body } = packed(response.req, answer);
  if (response.destroyed) return;
  response.writeHead(status, headers);
  if (response.req.method === 'HEAD') response.end();
  else if (body === undefined || typeof body === 'string' || body instanceof Uint8Array) response.end(body);
  // Many leave a film before its end.
  else pipeline(body, response, () => {});
}
