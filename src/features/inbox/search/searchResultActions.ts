import { format, parseISO, startOfMonth, subMonths } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { localDay } from '@/core/dates/floatingTime';
import { taskScheduleToTasks } from '@/core/dates/taskRecords';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { showTab } from '@/core/navigation/navigationHelpers';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { NestedScreen } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { handleLinkToExternalCalendar } from '@/features/calendar/outsideCalendars/handleLinkToExternalCalendar';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';
import { Source } from '@/graphql/operations.generated';
import type { ResultOf } from './useSearch';

type Id = string | null | undefined;

/** Screens that open in a folder beside its tools. */
const BESIDE_TOOLS = ['RecipeDetailsNavigator', 'RecipeSearch'];
const DAYS_AHEAD = 400;

/** Above the search, which stays as it is. What has no screen of its own opens its folder. */
function openInFolder(externalChatId: Id, place?: NestedScreen): void {
  if (!externalChatId || !navigationRef.isReady()) return;
  const isThere = place && (canOpenInFolder(place.screen) || BESIDE_TOOLS.includes(place.screen));
  navigationRef.navigate('Discussion', isThere ? { externalChatId, ...place } : { externalChatId });
}

export const openFolder = (externalChatId: Id): void => openInFolder(externalChatId);

export function openTool(type: string | null | undefined, id: Id, externalChatId: Id): void {
  if (!id) return;
  openInFolder(externalChatId, getScreenAndParamsByItemType(externalChatId, id, type));
}

/** A meal opens with its own day, so that it can be changed, moved and removed from there. */
function openMeal(item: ResultOf<'ListItem'>): void {
  const listId = item.list?.id ?? '';
  const externalChatId = item.discussion?.externalChatId ?? '';
  const variant = 'viewFromMealPlan';
  reactiveRecipeFlowContext({
    variant,
    mealPlanListId: listId,
    mealPlanItem: item,
    mealCategoryType: item.mealCategoryType ?? undefined,
  });
  if (item.recipe) {
    const params = { externalChatId, listId, recipeId: item.recipe.id, item, variant };
    openInFolder(externalChatId, { screen: 'RecipeDetailsNavigator', params });
    return;
  }
  const date = item.startDate ?? new Date().toISOString();
  const params = { externalChatId, listId, item, date };
  openInFolder(externalChatId, { screen: 'RecipeSearch', params: { screen: 'AddToMealPlan', params } });
}

/** An item opens its list; a meal opens itself or its recipe. */
export function openListItem(result: ResultOf<'ListItem'>): void {
  const { list, discussion } = result;
  if (list?.type === 'MealPlan') openMeal(result);
  else openTool(list?.type, list?.id, discussion?.externalChatId);
}

type EventResult = ResultOf<'DailyPlanItem'> | ResultOf<'UserFamilyDuty'>;

export function eventDatesOf(result: EventResult) {
  const [occurringOn, startDate, endDate] =
    result.__typename === 'UserFamilyDuty'
      ? [result.originalOccurringOn, result.originalStartDate, result.originalEndDate]
      : [result.occurringOn, result.startDate, result.endDate];
  const isAllDay = Boolean(startDate && endDate);
  const start = isAllDay ? startDate : occurringOn;
  return { isAllDay, occurringOn, eventStartDate: start ? parseISO(start) : undefined };
}

export function useConfirmNavigateFromEvent(result: EventResult) {
  const [confirmAction] = useConfirmAction();
  const { isAllDay, occurringOn, eventStartDate } = eventDatesOf(result);
  const { id, eventListId, createdFrom, source, externalUrl } = result;

  const openDetails = () => {
    if (!createdFrom) return;
    const series = result.__typename === 'UserFamilyDuty' && {
      instanceStart: occurringOn ?? undefined,
      instanceExDate: eventStartDate?.toISOString(),
    };
    const params = { eventId: id, listId: eventListId, planId: createdFrom.id, isAllDay, ...series };
    navigationRef.navigate('EventForm', { screen: 'EditEvent', params });
  };
  const openList = () => openTool('EventList', eventListId, createdFrom?.externalChatId);
  const openCalendar = () => {
    const { calendarView: view } = getSettingsValue('calendar');
    if (eventStartDate)
      showTab('Calendar', { view, date: format(eventStartDate, dateDisplayFormat.numeric) });
  };

  const confirmNavigate = () => {
    if (source !== Source.internal) {
      if (externalUrl)
        handleLinkToExternalCalendar({ source, externalUrl, eventStartDate: eventStartDate ?? new Date() });
      return;
    }
    const isRecent = !eventStartDate || eventStartDate >= startOfMonth(subMonths(new Date(), 1));
    const options: [string, () => void][] = [];
    if (isRecent) options.push(['Event details', openDetails], ['View on event list', openList]);
    // Without a date it stands nowhere in the calendar.
    if (eventStartDate) options.push(['View event on calendar', openCalendar]);
    confirmAction(
      { options: options.map(([label]) => label) },
      options.map(([, run]) => run),
    );
  };
  return { eventStartDate, confirmNavigate };
}

/** A repeating to-do opens with its next occurrence. */
function openSchedule(schedule: ResultOf<'TaskSchedule'>): void {
  const { id, listId, discussion } = schedule;
  const [next] = taskScheduleToTasks(schedule, DAYS_AHEAD, localDay(new Date()));
  const { currentOffsetStart, start } = next?.timeRange ?? {};
  navigationRef.navigate('TaskForm', {
    screen: 'EditRecurringTask',
    params: {
      taskScheduleId: id,
      discussionId: discussion?.id,
      listId,
      taskScheduleStartISO: (currentOffsetStart ?? start)?.toISOString(),
    },
  });
}

export function useConfirmNavigateFromTask(result: ResultOf<'Tasks'> | ResultOf<'TaskSchedule'>) {
  const [confirmAction] = useConfirmAction();
  const { id, listId, discussion } = result;
  const openDetails = () => {
    if (result.__typename === 'TaskSchedule') openSchedule(result);
    else
      navigationRef.navigate('TaskForm', {
        screen: 'EditOneOffTask',
        params: { taskId: id, discussionId: discussion?.id, listId },
      });
  };
  const confirmNavigate = () =>
    confirmAction({ options: ['Item details', 'View item on list'] }, [
      openDetails,
      () => openTool('TaskList', listId, discussion?.externalChatId),
    ]);
  return { confirmNavigate };
}

export function useConfirmNavigateFromRecipe({ id, listId, discussion }: ResultOf<'RecipeListItem'>) {
  const [confirmAction] = useConfirmAction();
  const externalChatId = discussion?.externalChatId ?? '';
  const variant = 'viewFromRecipe';
  const openDetails = () => {
    reactiveRecipeFlowContext({ variant, mealCategoryType: undefined });
    const params = { externalChatId, listId: listId ?? '', recipeId: id, variant };
    openInFolder(externalChatId, { screen: 'RecipeDetailsNavigator', params });
  };
  const confirmNavigate = () =>
    confirmAction({ options: ['Recipe details', 'View in recipe box'] }, [
      openDetails,
      () => openTool('RecipeCollection', listId, externalChatId),
    ]);
  return { confirmNavigate };
}
