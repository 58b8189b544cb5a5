import { addDays } from 'date-fns';
import type { Settings } from '@/core/state/settingsDefaults';

type Pacing = Settings['inAppReviewSettings'];

/** What a return to the foreground changes, and whether it is time to ask for a review. Two requests, then never again. */
export function paceStoreReview(pacing: Pacing, now: Date): { next: Pacing; request: boolean } {
  const { reviewRequestCount, requestReviewAfterDate, numAppOpensWithinTimeFrame } = pacing;
  if (reviewRequestCount >= 2) return { next: pacing, request: false };

  const [enough, days] = reviewRequestCount > 0 ? [10, 30] : [5, 14];
  const window = (length: number) => addDays(now, length).toISOString();

  if (requestReviewAfterDate && now <= new Date(requestReviewAfterDate)) {
    const numAppOpens = numAppOpensWithinTimeFrame + 1;
    return { next: { ...pacing, numAppOpensWithinTimeFrame: numAppOpens }, request: false };
  }
  if (requestReviewAfterDate && numAppOpensWithinTimeFrame >= enough) {
    const next = { reviewRequestCount: reviewRequestCount + 1, requestReviewAfterDate: window(30) };
    return { next: { ...next, numAppOpensWithinTimeFrame: 0 }, request: true };
  }
  const next = { reviewRequestCount, requestReviewAfterDate: window(days), numAppOpensWithinTimeFrame: 1 };
  return { next, request: false };
}
