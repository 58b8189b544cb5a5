import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { inBackground } from '@/core/data/inBackground';
import { wait } from '@/core/timing/wait';
import { calendarQuestion } from '@/features/calendar/items/calendarQuestion';
import { AllDiscussionUsersDocument, CalendarItemsDocument } from '@/graphql/operations.generated';

/** Whoever has waited for so long rather sees what is there. */
const PATIENCE_MS = 2000;

/**
 * True while the family and their day are asked for together with a user of whom nothing is stored yet. The calendar would
 * open on a free day without a family, and jump.
 */
export function useFirstAnswers(isUserKnown: boolean): boolean {
  const client = useApolloClient();
  const [isFirstStart] = useState(!isUserKnown);
  const [isWaiting, setIsWaiting] = useState(isFirstStart);
  useEffect(() => {
    if (!isFirstStart) return;
    const today = new Date();
    const answers = inBackground(() => [
      client.query({ query: AllDiscussionUsersDocument }),
      client.query({ query: CalendarItemsDocument, variables: calendarQuestion(today, today) }),
    ]);
    Promise.race([Promise.allSettled(answers), wait(PATIENCE_MS)]).then(() => setIsWaiting(false));
  }, [client, isFirstStart]);
  return isWaiting;
}
