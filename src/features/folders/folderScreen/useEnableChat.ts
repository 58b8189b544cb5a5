import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Turns the chat of a folder on; tells whether that worked. */
export function useEnableChat() {
  const [editDiscussion] = useEditDiscussionMutation();
  const enableChat = async (discussionId: string): Promise<boolean> => {
    try {
      const { data } = await editDiscussion({ variables: { input: { discussionId, chatEnabled: true } } });
      const isEnabled = data?.editDiscussion?.discussion?.chatEnabled === true;
      if (isEnabled) Analytics.track('add_tool', { type: 'Chat' });
      return isEnabled;
    } catch (error) {
      sendError(error);
      return false;
    }
  };
  return { enableChat };
}
