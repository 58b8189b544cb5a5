import { firstValueFrom } from 'rxjs';
import { changes, tellAnswer, tellFailure } from '@/core/data/changes';

/** What failed in another file may still wait for its next try, which would come into this one. */
export async function endTries(): Promise<void> {
  tellAnswer();
  const nextTry = firstValueFrom(changes);
  tellFailure();
  await nextTry;
}
