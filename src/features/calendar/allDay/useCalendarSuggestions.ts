import { useEffect } from 'react';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { removeCalendarSuggestionKey, useReactiveSettings } from '@/core/state/settings';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useCalendarIntegration } from '../outsideCalendars/useCalendarIntegration';
import { useReachableSuggestions } from './rows/CalendarSuggestionItem';

/** Nobody who has a family needs to be told to add it. */
export function useCheckAddFamilySuggestion(): void {
  const hasFamily = useAllDiscussionUsers(false).allDiscussionUsers.length > 0;
  useEffect(() => {
    if (hasFamily) removeCalendarSuggestionKey('add-family');
  }, [hasFamily]);
}

/** What the calendar still suggests to do, where there is room for it. */
export function useCalendarSuggestions(): readonly string[] {
  const { suggestions = [] } = useReactiveSettings('calendar');
  useCheckAddFamilySuggestion();
  const isConnected = useCalendarIntegration().numConnectedAccounts > 0;
  useEffect(() => {
    if (isConnected) removeCalendarSuggestionKey('connect-calendar');
  }, [isConnected]);
  const isReachable = useReachableSuggestions();
  return useIsLowWindow() ? [] : suggestions.filter(isReachable);
}
