// Clears away what has had its day. Whoever deletes a record needn't think of the files that it showed.
import { DAY, HOUR } from '../dates/dates.ts';
import type { Records } from '../records.ts';
import { isDemoPicture } from '../seed/pictures.ts';
import type { Service } from '../service.ts';
import { isOver } from '../signIn/sessions.ts';

export function tidy({ store, files, now }: Service): void {
  const before = (age: number) => new Date(now().getTime() - age).toISOString();
  const drop = <K extends keyof Records>(kind: K, isPast: (record: Records[K]) => boolean) => {
    const past = store.table(kind).all().filter(isPast);
    for (const { id } of past) store.table(kind).delete(id);
    return past;
  };
  store.transaction(() => {
    drop('grants', ({ expiresAt }) => expiresAt < before(0));
    drop('webviewTokens', ({ expiresAt }) => expiresAt < before(0));
    drop('confirmationCodes', ({ sentAt }) => sentAt < before(HOUR));
    // A phone may lie in a drawer before it sends something again.
    drop('tries', ({ arrivedAt }) => arrivedAt < before(30 * DAY));
    drop('invites', ({ createdAt }) => createdAt < before(90 * DAY));
    // A tablet may lie in a drawer for long and still be signed in.
    drop('sessions', (session) => isOver(session, now()) || session.issuedAt < before(365 * DAY));
  });

  // A form that is still open may be about to use a new file, unless its owner is gone.
  const isOld = ({ id, personId, createdAt }: Records['uploads']) =>
    (createdAt < before(7 * DAY) || !store.table('people').get(personId)) && !isDemoPicture(id);
  if (!store.table('uploads').all().some(isOld)) return;
  const named = store.idsNamedOutside('uploads');
  const unused = store.transaction(() =>
    drop('uploads', (upload) => isOld(upload) && !named.has(upload.key.slice(0, 36))),
  );
  for (const { id } of unused) files.remove(id).catch(console.error);
}
