import { useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Saves the place of a folder in the user's own order. */
export function useEditDiscussionSortOrder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const handleEditDiscussionSortOrder = (sortOrder: number, discussionId: string) => {
    return editDiscussion({ variables: { input: { sortOrder, discussionId } } });
  };
  return { handleEditDiscussionSortOrder };
}
