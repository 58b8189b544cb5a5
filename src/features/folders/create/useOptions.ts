import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ToolKind } from '@/core/config/toolKinds';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { getReadableToolType } from '@/core/texts/readableToolType';
import type { GlyphName } from '@/design/icons/Icon';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { getAddEventFormParams } from '../defaultLists/addEventFormParams';
import { useAddCalendarItem } from '../defaultLists/useAddCalendarItem';
import { canMakeTool } from './toolCatalogue';
import { useAddTool } from './useAddTool';

export interface AddOption {
  label: string;
  iconName: GlyphName;
  onPress: () => void;
}

interface KnownOption extends AddOption {
  /** Makes no tool, so it isn't offered in a folder. */
  isGlobalOnly?: boolean;
  isAvailable: boolean;
}

const LISTS = ['TaskList', 'CheckList', 'ShoppingList'] as const;
export const LIST_TOOLS = LISTS.filter(canMakeTool);

type Choice = 'List' | Exclude<ToolKind, (typeof LISTS)[number]>;
type GlobalChoice = 'Folder' | 'Task' | 'Event' | 'Meal' | 'Recipe';

/** What can be made; in a folder, only its tools. */
export function useOptions(discussionId: string | undefined): AddOption[] {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const [confirmAction] = useConfirmAction();
  const { addTask, addEvent, addMeal, addRecipe } = useAddCalendarItem();
  const addTool = useAddTool(discussionId);

  const chooseList = () =>
    confirmAction(
      { options: LIST_TOOLS.map(getReadableToolType) },
      LIST_TOOLS.map((tool) => () => void addTool(tool)),
    );
  const toolOption = (label: string, tool: ToolKind): KnownOption => ({
    label,
    iconName: getIconNameByToolType(tool),
    onPress: () => void addTool(tool),
    isAvailable: canMakeTool(tool),
  });

  const options: Record<Choice | GlobalChoice, KnownOption> = {
    Folder: {
      label: 'Folder',
      iconName: getIconNameByToolType('Discussion'),
      onPress: () => navigation.navigate('FolderForm', { screen: 'NewFolder' }),
      isGlobalOnly: true,
      isAvailable: canOpen('FolderForm'),
    },
    List: {
      label: 'List',
      iconName: getIconNameByToolType('CheckList'),
      onPress: chooseList,
      isAvailable: LIST_TOOLS.length > 0,
    },
    Task: {
      label: 'Task',
      iconName: getIconNameByToolType('Tasks'),
      onPress: () => void addTask({ showToastOnAdd: true }),
      isGlobalOnly: true,
      isAvailable: canOpen('TaskForm'),
    },
    Event: {
      label: 'Event',
      iconName: getIconNameByToolType('DailyPlanItem'),
      onPress: () => void addEvent(getAddEventFormParams('Add')),
      isGlobalOnly: true,
      isAvailable: canOpen('EventForm'),
    },
    EventList: toolOption('Event list', 'EventList'),
    Note: toolOption('Note', 'Note'),
    Meal: {
      label: 'Meal',
      iconName: getIconNameByToolType('ListItem', 'MealPlan'),
      onPress: () => void addMeal({ date: new Date().toISOString() }),
      isGlobalOnly: true,
      isAvailable: canOpen('RecipeSearch'),
    },
    MealPlan: toolOption('Meal plan', 'MealPlan'),
    ExpenseList: toolOption('Expense sheet', 'ExpenseList'),
    Recipe: {
      label: 'Recipe',
      iconName: getIconNameByToolType('RecipeListItem'),
      onPress: () => void addRecipe(),
      isGlobalOnly: true,
      isAvailable: canOpen('RecipeForm'),
    },
    RecipeCollection: toolOption('Recipe box', 'RecipeCollection'),
    WeatherForecast: toolOption('Forecast', 'WeatherForecast'),
  };
  return Object.values(options).filter(
    ({ isAvailable, isGlobalOnly }) => isAvailable && !(isGlobalOnly && discussionId),
  );
}
