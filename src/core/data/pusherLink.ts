import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import type { Options } from 'pusher-js';
import type { ChannelAuthorizationRequestParams } from 'pusher-js/types/src/core/auth/options';
import {
  combineLatest,
  defer,
  map,
  Observable,
  race,
  retry,
  Subject,
  shareReplay,
  switchMap,
  take,
  tap,
  timer,
} from 'rxjs';
import { HOST, PUSHER_API_KEY } from '@/core/config/constants';
import { freshenToken } from '@/core/session/session';
import { inTime } from '@/core/timing/inTime';
import type { Pusher } from '@/platform/network/Pusher';
import { changes, contacts, tellChange, tellNetwork } from './changes';
import { authHeaders } from './links';

interface Update {
  result?: ApolloLink.Result;
  more?: boolean;
}

type Realtime = Pick<InstanceType<typeof Pusher>, 'subscribe' | 'unsubscribe'>;

const OWN_KEY = 'tarvo-local';
const LONGEST_PAUSE_MS = 30_000;
const pauseAfter = (failures: number) => timer(Math.min(500 * 2 ** failures, LONGEST_PAUSE_MS));

/** The backend speaks the protocol itself, unless the build has the key of an account with the service. */
function ownServer(): Partial<Options> {
  if (PUSHER_API_KEY && PUSHER_API_KEY !== OWN_KEY) return { enableStats: true };
  const { hostname, port, protocol } = new URL(HOST);
  const secure = protocol === 'https:';
  return {
    wsHost: hostname,
    wsPort: Number(port || 80),
    wssPort: Number(port || 443),
    forceTLS: secure,
    enabledTransports: ['ws'],
    enableStats: false,
  };
}

/** Also asked when the connection comes back after hours, with a token that has ended meanwhile. */
async function authorise({ socketId, channelName }: ChannelAuthorizationRequestParams) {
  await freshenToken();
  const request = fetch(`${HOST}/api/v1/pusher_auth`, {
    method: 'POST',
    headers: { ...authHeaders(), 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ socket_id: socketId, channel_name: channelName }).toString(),
  });
  const response = await inTime(request);
  if (!response.ok) throw new Error(`The channel was refused with status ${response.status}`);
  return response.json();
}

let socketId: string | undefined;
/** By which the server knows where this app hears live updates. */
export const ownSocketId = (): string | undefined => socketId;

function open(Library: typeof Pusher): Realtime {
  const pusher = new Library(PUSHER_API_KEY || OWN_KEY, {
    cluster: 'us3',
    channelAuthorization: {
      customHandler: (request, done) => {
        authorise(request).then(
          (answer) => done(null, answer),
          (error) => done(error, null),
        );
      },
    },
    ...ownServer(),
  });
  let connections = 0;
  pusher.connection.bind('connected', () => {
    socketId = pusher.connection.socket_id;
    if (connections++) tellChange();
    contacts.next();
  });
  // The connection itself finds out much later that it was lost.
  Library.Runtime.getNetwork().bind('online', tellNetwork);
  return pusher;
}

/** One for the whole app. Nobody needs it before there is something to hear. */
const connection: Observable<Realtime> = defer(() => import('@/platform/network/Pusher')).pipe(
  // Everything else works without it, and the server keeps what is missed.
  retry({ delay: (_error, count) => pauseAfter(count) }),
  map(({ Pusher }) => open(Pusher)),
  shareReplay(1),
);

const updatesOn = (name: string, realtime: Realtime, joined: () => void) =>
  new Observable<ApolloLink.Result>((caller) => {
    const channel = realtime.subscribe(name);
    channel.bind('pusher:subscription_succeeded', joined);
    channel.bind('pusher:subscription_error', () => caller.error(new Error('The channel was refused')));
    channel.bind('update', ({ result, more }: Update) => {
      if (result) caller.next(result);
      if (!more) caller.complete();
    });
    return () => void realtime.unsubscribe(name);
  });

/**
 * The answer to a subscription only names the channel on which its results will come. One that fails is begun anew with the
 * next attempt at anything, as whoever is signed in by then. What was missed until it goes on is read.
 */
export const realtimeLink = (realtime: Observable<Realtime>) =>
  new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.SUBSCRIPTION) return forward(operation);
    let hasFailed = false;
    const begin = () => combineLatest([forward(operation).pipe(take(1)), realtime]);
    return defer(begin).pipe(
      switchMap(([, connected]) => {
        const name = operation.getContext().response?.headers.get('X-Subscription-ID');
        if (!name) throw new Error('The subscription was refused');
        return updatesOn(name, connected, () => {
          if (hasFailed) tellChange();
          hasFailed = false;
        });
      }),
      retry({
        resetOnSuccess: true,
        delay(_error, count) {
          hasFailed = true;
          return race(changes.pipe(take(1)), pauseAfter(count).pipe(tap(() => tellChange())));
        },
      }),
    );
  });

export const pusherLink = realtimeLink(connection);

/**
 * Hears what is said on a channel that has a fixed name. `joined` is told each time that the channel is joined, also
 * after a break, during which something may have been missed.
 */
export function joinChannel(name: string, joined: () => void, events: Record<string, (data: never) => void>) {
  const stay = (realtime: Realtime) =>
    new Observable<never>(() => {
      const channel = realtime.subscribe(name);
      const refusal = new Subject<void>();
      channel.bind('pusher:subscription_succeeded', joined);
      channel.bind('pusher:subscription_error', () => refusal.next());
      for (const [event, listener] of Object.entries(events)) channel.bind(event, listener);
      const retries = refusal
        .pipe(switchMap(() => changes.pipe(take(1))))
        .subscribe(() => realtime.subscribe(name));
      return () => {
        retries.unsubscribe();
        realtime.unsubscribe(name);
      };
    });
  const membership = connection.pipe(switchMap(stay)).subscribe();
  return () => membership.unsubscribe();
}
