import type { Store } from '../store.ts';
import { seedFolders } from './folders.ts';
import { seedPeople } from './people.ts';

/** The demo family with a life around the present day. */
export function seed(store: Store, now: Date): void {
  store.transaction(() => {
    seedFolders(store, seedPeople(store, now), now);
  });
}
