import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { useDefaultList } from '@/features/folders/defaultLists/useDefaultList';
import { useFolderLists } from '@/features/folders/defaultLists/useFolderLists';

let isAsking = false;

/** The list that new to-dos of the tab go to, and how people come by one. */
export function useTodoListChoice() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { getTypedLists } = useFolderLists();
  const { getDefaultList } = useAddCalendarItem();
  const sayUnreachable = useNotSavedNotice("Your lists can't be reached");

  return {
    ...useDefaultList('tasks'),
    /** Tells whether the user is asked. Who has no list at all gets a first one. */
    async chooseList(): Promise<boolean> {
      if (isAsking) return false;
      isAsking = true;
      try {
        const isAsked = (await getTypedLists('tasks')).length > 0;
        if (!navigation.isFocused()) return false;
        if (isAsked) navigation.navigate('ChooseDefaultList', { type: 'tasks', setDefaultOnly: true });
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
