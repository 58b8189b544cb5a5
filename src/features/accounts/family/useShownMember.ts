import { useEffect, useEffectEvent } from 'react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { useDiscussionUser } from '../permissions/useDiscussionUser';

/** Whom a screen is about. It closes once they are deleted, or share nothing with the user any more. */
export function useShownMember(id: string) {
  const { discussionUser, isMissing } = useDiscussionUser(id);
  const close = useEffectEvent(useCloseScreen());
  useEffect(() => {
    if (isMissing) close();
  }, [isMissing]);
  return discussionUser;
}
