import { useEffect, useEffectEvent } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Whoever has seen the people of a folder needs no reminder that there can be more. */
export function useSeenAddFamily(): void {
  const { discussion } = useDiscussionByExternalChatId();
  const [editDiscussion] = useEditDiscussionMutation();
  const discussionId = discussion?.seenAddFamily === false ? discussion.id : undefined;
  const markSeen = useEffectEvent((id: string) => {
    editDiscussion({ variables: { input: { discussionId: id, seenAddFamily: true } } }).catch(sendError);
  });
  useEffect(() => {
    if (discussionId) markSeen(discussionId);
  }, [discussionId]);
}
