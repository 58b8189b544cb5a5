import { momentNamedBy } from '@/core/dates/floatingTime';
import { navigationRef, openRoute } from '@/core/navigation/navigationRef';
import type { DefaultListKind } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveRecipeFlowContext, reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import type { DefaultList } from '@/core/state/settingsDefaults';
import { orKnown } from '@/core/timing/orKnown';
import { type AddItemParams, type Candidate, decideDefaultList } from './decideDefaultList';
import {
  discussionIncludesUserIds,
  getDefaultListSettings,
  saveDefaultListSettings,
} from './defaultListSettings';
import { useAddRecipeOptions } from './useAddRecipeOptions';
import { useFolderLists } from './useFolderLists';

type Lists = ReturnType<ReturnType<typeof useFolderLists>['getDefaultTypedList']>;

/** Shared by taps that follow one another: each would make a first list. */
const reading = new Map<DefaultListKind, Lists>();
let presses = 0;
const PATIENCE_MS = 2000;

const placeOf = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** Adds an item from outside a list: finds the list that it belongs to and opens the form. */
export function useAddCalendarItem() {
  const { getDefaultTypedList } = useFolderLists();
  const { showAddRecipeOptions } = useAddRecipeOptions();

  const readLists = (kind: DefaultListKind): Lists => {
    const lists = reading.get(kind) ?? getDefaultTypedList(kind).finally(() => reading.delete(kind));
    reading.set(kind, lists);
    return lists;
  };

  const getDefaultList = async (
    kind: DefaultListKind,
    params: AddItemParams,
  ): Promise<DefaultList | undefined> => {
    const saved = getDefaultListSettings(kind);
    const known = [saved, params].flatMap(({ listId, externalChatId = '' } = {}) =>
      listId ? { id: listId, discussion: { externalChatId } } : [],
    );
    const answer: Promise<readonly Candidate[] | undefined> = readLists(kind);
    const lists = await (saved?.listId ? orKnown(answer, known, PATIENCE_MS) : answer);
    const { target, remember } = decideDefaultList({
      kind,
      lists: lists ?? [],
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
    presses += 1;
    const [press, place] = [presses, placeOf()];
    // On a slow line people press something else, or go on.
    const isWanted = () => press === presses && place === placeOf();
    try {
      const target = await getDefaultList(kind, params);
      if (!isWanted()) return;
      if (target) openForm(kind, params, target);
      else openRoute('ChooseDefaultList', { ...params, type: kind });
    } catch (error) {
      sendError(error);
      if (isWanted()) showAlert("Your lists can't be reached", 'Please check your connection and try again.');
    }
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
