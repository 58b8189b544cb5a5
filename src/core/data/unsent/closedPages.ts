// Nobody leaves the fields of a page that is closed: another one, or the next start, does it for them.
import { randomUUID } from 'expo-crypto';
import { inOneTab } from '@/platform/storage/inOneTab';
import { watchStored } from '@/platform/storage/watchStored';
import { allLetters, type Letter, latest } from './letters';

/** What becomes of a draft whose page was closed, by kind. */
export const finishers = new Map<string, (draft: Letter) => void>();

let ownPage: string | undefined;

/** Names this page, and is locked until it is closed. */
export function thisPage(): string {
  if (!ownPage) {
    ownPage = randomUUID();
    void inOneTab(ownPage, () => new Promise(() => {}));
  }
  return ownPage;
}

/** Whose end is waited for. */
const otherPages = new Set<string>();

export function finishDrafts(): void {
  for (const { page } of allLetters()) {
    if (!page || page === ownPage || otherPages.has(page)) continue;
    otherPages.add(page);
    void inOneTab(page, async () => {
      otherPages.delete(page);
      for (const known of allLetters()) {
        const letter = latest(known);
        if (letter?.page === page) finishers.get(letter.kind)?.(letter);
      }
    });
  }
}

watchStored(finishDrafts);
