import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { getSettingsValue } from '@/core/state/settings';
import { TopicsDocument, useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Saves the place of a folder in the user's own order. */
export function useEditDiscussionSortOrder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const handleEditDiscussionSortOrder = (sortOrder: number, discussionId: string) => {
    const query = `sort:${getSettingsValue('dashboard').folders.sortBy}`;
    return editDiscussion({
      variables: { input: { sortOrder, discussionId } },
      refetchQueries: [{ query: TopicsDocument, variables: { query, first: DEFAULT_PAGINATION_SIZE } }],
    });
  };
  return { handleEditDiscussionSortOrder };
}
