import { useReactiveVar } from '@apollo/client/react';
import { useEffect } from 'react';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import {
  useDiscussionsChangedSubscription,
  useToolChangedSubscription,
} from '@/graphql/operations.generated';
import { tellChange } from './changes';

/** The least time for which the addresses of private pictures work. */
const ADDRESSES_LAST_MS = 12 * 3_600_000;

/** Hears, once for the whole app, what others change. */
export function useLiveUpdates(): void {
  const userId = useReactiveVar(reactiveCurrentUserId);
  const options = {
    variables: { userId: userId ?? '' },
    skip: !userId,
    // What is in view is read anew: a tool must not be called filled before it shows what was written into it.
    fetchPolicy: 'no-cache',
  } as const;
  useDiscussionsChangedSubscription({ ...options, onData: () => tellChange() });
  useToolChangedSubscription({
    ...options,
    onData({ data }) {
      const { discussion, list, note, widget } = data.data?.userDiscussion ?? {};
      const listType = list && 'type' in list ? list.type : undefined;
      const tool = (note && 'Note') ?? (widget && 'Widget') ?? listType ?? undefined;
      tellChange({ discussionId: discussion?.id, tool });
    },
  });
  // On a tablet that hangs on the wall nothing else may happen for long.
  useEffect(() => {
    const timer = setInterval(() => tellChange(), ADDRESSES_LAST_MS / 2);
    return () => clearInterval(timer);
  }, []);
}
