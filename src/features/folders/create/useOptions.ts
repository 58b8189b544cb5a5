import { type NavigationProp, useNavigation } from '@react-navigation/native';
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
import type { ToolChoice } from './useCreateTool';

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

export const LIST_TOOLS = (['TaskList', 'CheckList', 'ShoppingList'] as const).filter(canMakeTool);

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
  const toolOption = (label: string, tool: ToolChoice): KnownOption => ({
    label,
    iconName: getIconNameByToolType(tool),
    onPress: () => void addTool(tool),
    isAvailable: canMakeTool(tool),
  });

  const options: KnownOption[] = [
    {
      label: 'Folder',
      iconName: getIconNameByToolType('Discussion'),
      onPress: () => navigation.navigate('FolderForm', { screen: 'NewFolder' }),
      isGlobalOnly: true,
      isAvailable: canOpen('FolderForm'),
    },
    {
      label: 'List',
      iconName: getIconNameByToolType('CheckList'),
      onPress: chooseList,
      isAvailable: LIST_TOOLS.length > 0,
    },
    {
      label: 'Task',
      iconName: getIconNameByToolType('Tasks'),
      onPress: () => void addTask({ showToastOnAdd: true }),
      isGlobalOnly: true,
      isAvailable: canOpen('TaskForm'),
    },
    {
      label: 'Event',
      iconName: getIconNameByToolType('DailyPlanItem'),
      onPress: () => void addEvent(getAddEventFormParams('Add')),
      isGlobalOnly: true,
      isAvailable: canOpen('EventForm'),
    },
    toolOption('Event list', 'EventList'),
    toolOption('Note', 'Note'),
    {
      label: 'Meal',
      iconName: getIconNameByToolType('ListItem', 'MealPlan'),
      onPress: () => void addMeal({ date: new Date().toISOString() }),
      isGlobalOnly: true,
      isAvailable: canOpen('RecipeSearch'),
    },
    toolOption('Meal plan', 'MealPlan'),
    toolOption('Expense sheet', 'ExpenseList'),
    {
      label: 'Recipe',
      iconName: getIconNameByToolType('RecipeListItem'),
      onPress: () => void addRecipe(),
      isGlobalOnly: true,
      isAvailable: canOpen('RecipeForm'),
    },
    toolOption('Recipe box', 'RecipeCollection'),
    toolOption('Forecast', 'WeatherForecast'),
  ];
  return options.filter(({ isAvailable, isGlobalOnly }) => isAvailable && !(isGlobalOnly && discussionId));
}
