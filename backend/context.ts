import type { Letter } from './mailbox.ts';
import type { Person } from './records.ts';
import type { Store } from './storage/store.ts';

/** What changed, so that whoever may see it learns of it at once. */
export type Change =
  | { what: 'folder'; folderId: string }
  | { what: 'folderGone'; folderId: string; personIds: string[] }
  | { what: 'tool' | 'list' | 'note' | 'widget'; folderId: string; toolId: string }
  | { what: 'calendars'; personId: string }
  /** What a family shares outside its folders: its photos. */
  | { what: 'family'; familyId: string }
  /** What others see of somebody: name and photo. */
  | { what: 'person'; personId: string }
  | { what: 'personGone'; personId: string }
  | { what: 'message'; folderId: string; messageId: string }
  /** Somebody has read the folder's chat up to this number. */
  | { what: 'read'; folderId: string; personId: string; number: number }
  /** Somebody is writing in the folder's chat. */
  | { what: 'typing'; folderId: string; personId: string };

export type Work = (context: Context) => void;

/** What a resolver works with. Resolvers are synchronous, so that a request runs to its end undisturbed. */
export interface Context {
  store: Store;
  viewer: Person;
  now: () => Date;
  /** Where the service is reached from outside, without a slash at the end. */
  baseUrl: string;
  /** Where links lead that people pass on: others may reach this computer by another name. */
  linkUrl: string;
  /** The sign-in that sends the request; none for work that was put off. */
  chainId?: string | undefined;
  /** The key of a request that may come again, where its input has no field for it. */
  retryKey?: string | undefined;
  /** How the lists and switches that a request gives anew were when its app had read them, by field. */
  knownBefore?: Record<string, unknown> | undefined;
  /** When the event that a request changes begins for whoever sends it. */
  startSeen?: string | undefined;
  /** Tells the subscribers, once the request has been stored. */
  changed: (change: Change) => void;
  /** Runs later, in a transaction and with a context of its own. It is forgotten when the service stops before. */
  later: (delayMs: number, work: Work) => void;
  post: (letter: Letter) => void;
}
