import { routesBeneath } from '../navigation/navigationHelpers';
import { countChanges, whenShown } from './changes';
import { awaitRoutes } from './inView';

const PATIENCE_MS = 500;

/**
 * Saves what the screen in front holds. What is seen without it is read before it closes: rows that moved afterwards
 * would be others by the time that a finger comes down on them. A line on which saving took long won't bring them in time.
 */
export async function saveInFront<Answer>(save: () => Promise<Answer>): Promise<Answer> {
  const before = countChanges();
  const began = performance.now();
  awaitRoutes(routesBeneath());
  try {
    const answer = await save();
    if (performance.now() - began < PATIENCE_MS) await whenShown(before, PATIENCE_MS);
    return answer;
  } finally {
    awaitRoutes([]);
  }
}
