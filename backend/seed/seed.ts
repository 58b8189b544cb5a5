import type { Store } from '../storage/store.ts';
import { seedChats } from './chats.ts';
import { seedFolders } from './folders.ts';
import { seedPeople } from './people.ts';
import { seedPictures } from './pictures.ts';
import { seedUpdates } from './updates.ts';

/** The demo family with a life around the present day. */
export function seed(store: Store, now: Date): void {
  store.transaction(() => {
    const family = seedPeople(store, now);
    seedFolders(store, family, now);
    seedPictures(store, family, now);
    seedChats(store, family, now);
    seedUpdates(store, family.nora, now);
  });
}
