import {
  getFocusedRouteNameFromRoute,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { isGone } from '@/core/data/errors';
import { createStack } from '@/core/navigation/createStack';
import { folderOf } from '@/core/navigation/folderOf';
import { FOLDER_SCREENS, type FolderScreen } from '@/core/navigation/folderScreens';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { loadLater } from '@/core/timing/loadLater';
import { modalLayout } from '@/design/navigation/ModalScreen';
import { ownHeader, useModalOptions } from '@/design/navigation/stackOptions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { useCloseAsGone } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { InviteNavigator } from '@/features/accounts/invites/InviteNavigator';
import { EventsList } from '@/features/events/eventList/EventsList';
import { ExpenseTracker } from '@/features/expenses/ExpenseTracker';
import { AddTools } from '@/features/folders/create/AddTools';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { FolderReminderFormNavigator } from '@/features/folders/folderReminder/FolderReminderFormNavigator';
import { Folder } from '@/features/folders/folderScreen/Folder';
import { FolderPicker } from '@/features/folders/moveTool/FolderPicker';
import { RearrangeTools } from '@/features/folders/rearrange/RearrangeTools';
import { StackDisplay } from '@/features/folders/subfolder/StackDisplay';
import { ChatNavigator } from '@/features/inbox/chat/ChatNavigator';
import { ListItemFormNavigator } from '@/features/lists/itemForm/ListItemFormNavigator';
import { CheckList } from '@/features/lists/listScreen/CheckList';
import { QuickAddShoppingList } from '@/features/lists/shoppingList/QuickAddShoppingList';
import { ShoppingList } from '@/features/lists/shoppingList/ShoppingList';
import { TodoList } from '@/features/lists/todoList/TodoList';
import { MealPlan } from '@/features/recipes/mealPlan/MealPlan';
import { MealPlanPreferencesSuccess } from '@/features/recipes/preferences/MealPlanPreferencesSuccess';
import { RecipeCollection } from '@/features/recipes/recipeBox/RecipeCollection';
import { PreferredCurrency } from '@/features/settings/PreferredCurrency';
import { WeatherForecastDetails } from '@/features/weather/details/WeatherForecastDetails';
import { WeatherLocationPicker } from '@/features/weather/places/WeatherLocationPicker';
import { useDiscussionsQuery } from '@/graphql/operations.generated';
import { FolderFormNavigator } from './FolderFormNavigator';

const { Note } = loadLater(() => import('@/features/notes/Note'), true);
const { GenerateAIPrompt } = loadLater(() => import('@/features/recipes/ai/GenerateAIPrompt'));
const { RecipeDetailsNavigator } = loadLater(
  () => import('@/features/recipes/details/RecipeDetailsNavigator'),
);
const { MealPlanPreferencesNavigator } = loadLater(
  () => import('@/features/recipes/preferences/MealPlanPreferencesNavigator'),
);
const { MealPlanReminderFormNavigator } = loadLater(
  () => import('@/features/recipes/mealPlan/reminder/MealPlanReminderFormNavigator'),
);
const { AIMealPlanPrompt } = loadLater(() => import('@/features/recipes/ai/mealIdeas/AIMealPlanPrompt'));
const { SuggestedRecipesNavigator } = loadLater(
  () => import('@/features/recipes/ai/mealIdeas/SuggestedRecipesNavigator'),
);
const { MealPlanPreferencesIntro } = loadLater(
  () => import('@/features/recipes/preferences/MealPlanPreferencesIntro'),
);
const { EditRecipeCategories } = loadLater(() => import('@/features/recipes/recipeBox/EditRecipeCategories'));
const { AddToShoppingList } = loadLater(() => import('@/features/recipes/shopping/AddToShoppingList'));
const { RecipeSearchNavigator } = loadLater(() => import('@/features/recipes/search/RecipeSearchNavigator'));
const { TarvoIntroPlaylist } = loadLater(() => import('@/features/folders/guideFilms/TarvoIntroPlaylist'));

const Stack = createStack<Routes>();
const toolScreens: Record<FolderScreen, ComponentType> = {
  TodoList,
  CheckList,
  ShoppingList,
  Note,
  EventsList,
  ExpenseTracker,
  MealPlan,
  RecipeCollection,
  WeatherLocationPicker,
  GenerateAIPrompt,
};
const toolNames = Object.keys(toolScreens) as FolderScreen[];

/** Stay open with what somebody has written there, also when the folder is gone. */
const WRITTEN: readonly string[] = ['Note', 'ListItemFormNavigator', 'FolderForm'];

/** One folder with everything that opens inside it. */
export function DiscussionNavigator() {
  const route = useRoute<RouteProp<Routes, 'Discussion'>>();
  const { externalChatId, listId } = folderOf(route.params);
  const { data, loading, refetch } = useDiscussionsQuery({
    variables: { streamChannelIds: externalChatId ? [externalChatId] : [] },
    // The shorter answer that follows tells as well whether the folder is still there.
    refetchOn: false,
  });
  // What is known of it opens it, while the server is asked whether it is still there.
  const { discussion: known } = useDiscussionByExternalChatId({ externalChatId });
  const isFound = data ? Boolean(data.discussions?.length) : known !== undefined;
  const [wasFound, setWasFound] = useState(isFound);
  if (isFound && !wasFound) setWasFound(true);
  const [screen, setScreen] = useState(() => getFocusedRouteNameFromRoute(route) ?? '');
  const isWriting = wasFound && WRITTEN.includes(screen);
  const missing = !loading && !isFound && !isWriting;
  const close = useCloseScreen();
  const closeAsGone = useCloseAsGone();
  const navigation = useNavigation();
  const sayNotOpened = useNotSavedNotice('Not opened');
  // What is stored may be from a time when the folder was out of reach.
  const leaveUnlessFound = useEffectEvent(async () => {
    try {
      const answer = await refetch();
      if (!answer.data?.discussions?.length) closeAsGone();
    } catch (error) {
      // What the server refuses is told already, and whoever has gone back no longer asks.
      if (!isGone(error) && navigation.isFocused()) sayNotOpened(error);
      close();
    }
  });
  useEffect(() => {
    if (missing) leaveUnlessFound();
  }, [missing]);
  const modal = useModalOptions();

  if (!isFound && !isWriting) return <ActivityIndicator size="large" backgroundColor="white" />;
  return (
    <Stack.Navigator
      screenListeners={{
        state: ({ data: { state } }) => setScreen(state.routes[state.index]?.name ?? ''),
      }}
    >
      <Stack.Screen
        name="Folder"
        component={Folder}
        options={ownHeader}
        initialParams={{ externalChatId, listId }}
      />
      <Stack.Screen name="StackDisplay" component={StackDisplay} options={ownHeader} />
      {toolNames.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={toolScreens[name]}
          layout={FOLDER_SCREENS[name] === 'page' ? undefined : modalLayout}
          options={FOLDER_SCREENS[name] === 'page' ? ownHeader : { ...modal, ...ownHeader }}
          initialParams={{ externalChatId }}
        />
      ))}
      <Stack.Screen name="WeatherForecastDetails" component={WeatherForecastDetails} options={ownHeader} />
      <Stack.Screen
        name="ChatNavigator"
        component={ChatNavigator}
        options={{ headerShown: false }}
        initialParams={{ externalChatId }}
      />
      <Stack.Screen name="TarvoIntroPlaylist" component={TarvoIntroPlaylist} options={ownHeader} />
      <Stack.Screen name="RearrangeTools" component={RearrangeTools} options={ownHeader} />
      <Stack.Screen
        name="RecipeDetailsNavigator"
        component={RecipeDetailsNavigator}
        layout={modalLayout}
        options={ownHeader}
      />
      <Stack.Group screenOptions={modal} screenLayout={modalLayout}>
        <Stack.Screen name="AddTools" component={AddTools} options={ownHeader} />
        <Stack.Screen
          name="FolderReminderFormStack"
          component={FolderReminderFormNavigator}
          options={ownHeader}
        />
        <Stack.Screen name="QuickAddShoppingList" component={QuickAddShoppingList} options={ownHeader} />
        <Stack.Screen name="ListItemFormNavigator" component={ListItemFormNavigator} options={ownHeader} />
        <Stack.Screen name="FolderPicker" component={FolderPicker} options={ownHeader} />
        <Stack.Screen name="PreferredCurrency" component={PreferredCurrency} options={ownHeader} />
        <Stack.Screen
          name="MealPlanPreferencesSuccess"
          component={MealPlanPreferencesSuccess}
          options={ownHeader}
        />
        <Stack.Screen name="FolderForm" component={FolderFormNavigator} options={ownHeader} />
        <Stack.Screen name="EditRecipeCategories" component={EditRecipeCategories} options={ownHeader} />
        <Stack.Screen name="AddToShoppingList" component={AddToShoppingList} options={ownHeader} />
        <Stack.Screen
          name="MealPlanReminderFormNavigator"
          component={MealPlanReminderFormNavigator}
          options={ownHeader}
        />
        <Stack.Screen name="AIMealPlanPrompt" component={AIMealPlanPrompt} options={ownHeader} />
        <Stack.Screen
          name="SuggestedRecipesNavigator"
          component={SuggestedRecipesNavigator}
          options={{ ...ownHeader, gestureEnabled: false }}
        />
        <Stack.Screen
          name="MealPlanPreferencesIntro"
          component={MealPlanPreferencesIntro}
          options={ownHeader}
        />
        <Stack.Screen name="RecipeSearch" component={RecipeSearchNavigator} options={ownHeader} />
        <Stack.Screen
          name="MealPlanPreferencesNavigator"
          component={MealPlanPreferencesNavigator}
          options={ownHeader}
        />
        <Stack.Screen name="InviteStack" component={InviteNavigator} options={ownHeader} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
