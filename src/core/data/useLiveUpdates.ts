import {
  useDiscussionsChangedSubscription,
  useToolChangedSubscription,
} from '@/graphql/operations.generated';
import { tellChange } from './changes';
import { forgetFolder } from './forgetFolder';
import { useTimeUpdates } from './useTimeUpdates';

/**
 * Hears, once for the whole app, what others change. Until the user of this session is known, `reactiveCurrentUserId` names
 * whoever was signed in before.
 */
export function useLiveUpdates(userId: string | undefined): void {
  const options = {
    variables: { userId: userId ?? '' },
    skip: !userId,
    // What is in view is read anew: a tool must not be called filled before it shows what was written into it.
    fetchPolicy: 'no-cache',
  } as const;
  useDiscussionsChangedSubscription({
    ...options,
    onData({ client, data }) {
      const { discussion, deletedObjects } = data.data?.userDiscussion ?? {};
      if (deletedObjects?.discussionId) forgetFolder(client.cache, deletedObjects.discussionId);
      tellChange({ discussionId: discussion?.id });
    },
  });
  useToolChangedSubscription({
    ...options,
    onData({ data }) {
      const { discussion, list, note, widget } = data.data?.userDiscussion ?? {};
      const listType = list && 'type' in list ? list.type : undefined;
      const tool = (note && 'Note') ?? (widget && 'Widget') ?? listType ?? undefined;
      tellChange({ discussionId: discussion?.id, tool });
    },
  });
  useTimeUpdates();
}
