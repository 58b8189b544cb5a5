import { useState } from 'react';
import { sendError } from '@/core/reporting/crashReporter';

/** Pull to refresh: the indicator goes when the answer is there, or when none comes. */
export function useRefreshing(refresh: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    try {
      await refresh();
    } catch (error) {
      console.warn(error);
      sendError(error);
    }
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
}
