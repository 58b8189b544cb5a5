import { ApolloLink } from '@apollo/client';
import type { Channel, Options } from 'pusher-js';
import type { ChannelAuthorizationRequestParams } from 'pusher-js/types/src/core/auth/options';
import { Observable, Subject, switchMap, take } from 'rxjs';
import { HOST, PUSHER_API_KEY } from '@/core/config/constants';
import { freshenToken } from '@/core/session/session';
import { Pusher } from '@/platform/network/Pusher';
import { changes, tellChange } from './changes';
import { authHeaders } from './links';

interface Update {
  result?: ApolloLink.Result;
  more?: boolean;
}

type Connection = InstanceType<typeof Pusher>;
type Realtime = Pick<Connection, 'subscribe' | 'unsubscribe'>;

const OWN_KEY = 'tarvo-local';

let client: Connection | undefined;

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
  const response = await fetch(`${HOST}/api/v1/pusher_auth`, {
    method: 'POST',
    headers: { ...authHeaders(), 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ socket_id: socketId, channel_name: channelName }).toString(),
  });
  if (!response.ok) throw new Error(`The channel was refused with status ${response.status}`);
  return response.json();
}

function connect(): Connection {
  client ??= open();
  return client;
}

function open(): Connection {
  const pusher = new Pusher(PUSHER_API_KEY || OWN_KEY, {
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
    if (connections++) tellChange();
  });
  return pusher;
}

/**
 * The answer to a subscription only names the channel on which its results will come. All other operations pass.
 */
export const realtimeLink = (realtime: () => Realtime) =>
  new ApolloLink(
    (operation, forward) =>
      new Observable((caller) => {
        let channel: Channel | undefined;
        const leave = () => {
          if (channel) realtime().unsubscribe(channel.name);
          channel = undefined;
        };
        const request = forward(operation).subscribe({
          next(result) {
            const name = operation.getContext().response?.headers.get('X-Subscription-ID');
            if (!name) {
              caller.next(result);
              caller.complete();
              return;
            }
            channel = realtime().subscribe(name);
            channel.bind('pusher:subscription_error', () => {
              leave();
              caller.error(new Error('The channel was refused'));
            });
            channel.bind('update', ({ result, more }: Update) => {
              if (result) caller.next(result);
              if (more) return;
              leave();
              caller.complete();
            });
          },
          error: (error) => caller.error(error),
        });
        return () => {
          request.unsubscribe();
          leave();
        };
      }),
  );

export const pusherLink = realtimeLink(connect);

/**
 * Hears what is said on a channel that has a fixed name. `joined` is told each time that the channel is joined, also
 * after a break, during which something may have been missed.
 */
export function joinChannel(name: string, joined: () => void, events: Record<string, (data: never) => void>) {
  const channel = connect().subscribe(name);
  const refusal = new Subject<void>();
  channel.bind('pusher:subscription_succeeded', joined);
  channel.bind('pusher:subscription_error', () => refusal.next());
  for (const [event, listener] of Object.entries(events)) channel.bind(event, listener);
  const retries = refusal
    .pipe(switchMap(() => changes.pipe(take(1))))
    .subscribe(() => connect().subscribe(name));
  return () => {
    retries.unsubscribe();
    connect().unsubscribe(name);
  };
}
