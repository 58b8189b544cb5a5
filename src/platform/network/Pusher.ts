import * as library from 'pusher-js';

// Its build for phones has the class under a name, which the types don't know.
export const { Pusher } = library as unknown as { Pusher: typeof library.default };
