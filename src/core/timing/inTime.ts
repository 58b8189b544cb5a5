import { firstValueFrom, from, timeout } from 'rxjs';

/** No request waits longer for its answer. */
export const LONGEST_REQUEST_MS = 30_000;

export const inTime = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  firstValueFrom(from(request).pipe(timeout({ first: LONGEST_REQUEST_MS })));
