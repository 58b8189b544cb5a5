import { addDays } from 'date-fns';
import { expect, it } from 'vitest';
import { paceStoreReview } from './storeReview';

const start = new Date('2024-05-01T12:00:00Z');
const fresh = { reviewRequestCount: 0, requestReviewAfterDate: null, numAppOpensWithinTimeFrame: 0 };

/** The days after the start on which a review was requested. */
function requests(returns: number[]): number[] {
  let pacing: Parameters<typeof paceStoreReview>[0] = fresh;
  return returns.filter((day) => {
    const { next, request } = paceStoreReview(pacing, addDays(start, day));
    pacing = next;
    return request;
  });
}

it.each([
  ['five returns in two weeks and one after them', [0, 1, 2, 3, 14, 15], [15]],
  ['four returns start a new window', [0, 1, 2, 3, 15, 16, 17, 18, 19, 30], [30]],
  ['ten more in the next thirty days', [0, 1, 2, 3, 4, 15, ...Array(10).fill(20), 46], [15, 46]],
  ['nine are not enough', [0, 1, 2, 3, 4, 15, ...Array(9).fill(20), 46], [15]],
  ['never a third time', [0, 1, 2, 3, 4, 15, ...Array(10).fill(20), 46, ...Array(20).fill(50), 90], [15, 46]],
])('asks for a review after %s', (_, returns, expected) => {
  expect(requests(returns)).toEqual(expected);
});
