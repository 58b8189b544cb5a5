import { momentNamedBy } from '@/core/dates/floatingTime';
import { openRoute } from '@/core/navigation/navigationRef';
import type { DefaultListKind } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveRecipeFlowContext, reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import type { DefaultList } from '@/core/state/settingsDefaults';
import { type AddItemParams, decideDefaultList } from './decideDefaultList';
import {
  discussionIncludesUserIds,
  getDefaultListSettings,
  saveDefaultListSettings,
} from './defaultListSettings';
import { useAddRecipeOptions } from './useAddRecipeOptions';
import { useFolderLists } from './useFolderLists';

/** One at a time: a second tap would make a second first list. */
let isDeciding = false;

/** Adds an item from outside a list: finds the list that it belongs to and opens the form. */
export function useAddCalendarItem() {
  const { getDefaultTypedList } = useFolderLists();
  const { showAddRecipeOptions } = useAddRecipeOptions();

  const getDefaultList = async (
    kind: DefaultListKind,
    params: AddItemParams,
  ): Promise<DefaultList | undefined> => {
    const lists = (await getDefaultTypedList(kind)) ?? [];
    const saved = getDefaultListSettings(kind);
    const { target, remember } = decideDefaultList({
      kind,
      lists,
      saved,
      params,
      includes: discussionIncludesUserIds,
    });
    if (remember) saveDefaultListSettings(kind, remember);
    return target;
  };

  const openForm = (kind: DefaultListKind, params: AddItemParams, target: DefaultList) => {
    const formParams = { ...params, ...target };
    switch (kind) {
      case 'events':
        openRoute('EventForm', { screen: 'AddEvent', params: formParams });
        break;
      case 'tasks':
        openRoute('TaskForm', { screen: 'AddTask', params: formParams });
        break;
      case 'mealplan':
        reactiveSelectedMealPlanDate(params.date ? momentNamedBy(params.date) : new Date());
        reactiveRecipeFlowContext({
          variant: 'addToMealPlan',
          mealCategoryType: 'dinner',
          mealPlanListId: target.listId,
        });
        openRoute('RecipeSearch', { screen: 'AddToMealPlan', params: formParams });
        break;
      case 'recipebox':
        showAddRecipeOptions({ ...target, showToastOnAdd: true });
    }
  };

  const add = async (kind: DefaultListKind, params: AddItemParams = {}): Promise<void> => {
    if (isDeciding) return;
    isDeciding = true;
    try {
      const target = await getDefaultList(kind, params);
      if (target) openForm(kind, params, target);
      else openRoute('ChooseDefaultList', { ...params, type: kind });
    } catch (error) {
      sendError(error);
      showAlert("Your lists can't be reached", 'Please check your connection and try again.');
    }
    isDeciding = false;
  };

  return {
    getDefaultList,
    addItem: add,
    addEvent: (params?: AddItemParams) => add('events', params),
    addTask: (params?: AddItemParams) => add('tasks', params),
    addMeal: (params?: AddItemParams) => add('mealplan', params),
    addRecipe: (params?: AddItemParams) => add('recipebox', params),
  };
}
