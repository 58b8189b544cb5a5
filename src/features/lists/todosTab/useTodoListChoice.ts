import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { useReactiveSettings } from '@/core/state/settings';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { useFolderLists } from '@/features/folders/defaultLists/useFolderLists';
import { useLists } from '@/features/tools/useLists';

let isAsking = false;

/** The list that new to-dos of the tab go to, and how people come by one. */
export function useTodoListChoice() {
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const { tasks } = useReactiveSettings('defaultLists');
  const { lists, loading, error } = useLists({ listIds: tasks?.listId ? [tasks.listId] : [], limit: 1 });
  const { getTypedLists } = useFolderLists();
  const { getDefaultList } = useAddCalendarItem();
  const sayUnreachable = useNotSavedNotice("Your lists can't be reached");
  const list = lists.find(({ id }) => id === tasks?.listId);
  const isMissing = !tasks?.listId || !tasks.externalChatId || (!list && !loading && !error);

  return {
    /** None as long as nobody has chosen one. It is known before the list has loaded. */
    listId: isMissing ? undefined : tasks.listId,
    list,
    /** Tells whether the user is asked. Who has no list at all gets a first one. */
    async chooseList(): Promise<boolean> {
      if (isAsking) return false;
      isAsking = true;
      try {
        const isAsked = (await getTypedLists('tasks')).length > 0;
        if (isAsked) navigate('ChooseDefaultList', { type: 'tasks', setDefaultOnly: true });
        else await getDefaultList('tasks', {});
        return isAsked;
      } catch (reason) {
        sendError(reason);
        sayUnreachable();
        return false;
      } finally {
        isAsking = false;
      }
    },
  };
}
