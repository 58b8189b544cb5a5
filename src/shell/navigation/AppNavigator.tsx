import { CommonActions } from '@react-navigation/native';
import { createStack } from '@/core/navigation/createStack';
import { folderOf } from '@/core/navigation/folderOf';
import type { Routes } from '@/core/navigation/routes';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { useSurface } from '@/design/layout/useSurface';
import { LoadingScreen } from '@/design/navigation/LoadingScreen';
import { modalLayout } from '@/design/navigation/ModalScreen';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader, useModalOptions } from '@/design/navigation/stackOptions';
import { DashboardNavigator } from './DashboardNavigator';

const { DiscussionNavigator } = loadLater(() => import('./DiscussionNavigator'), true);
const { InviteNavigator } = loadLater(() => import('@/features/accounts/invites/InviteNavigator'));
const { ConfirmUserAccount } = loadLater(() => import('@/features/accounts/profile/ConfirmUserAccount'));
const { CompareView } = loadLater(() => import('@/features/calendar/compare/CompareView'));
const { ChooseDay } = loadLater(() => import('@/features/calendar/compare/ChooseDay'));
const { ChooseFamily } = loadLater(() => import('@/features/calendar/compare/ChooseFamily'));
const { CalendarSettingsNavigator } = loadLater(
  () => import('@/features/calendar/settings/CalendarSettingsNavigator'),
);
const { AddToolNavigator } = loadLater(() => import('@/features/folders/create/AddToolNavigator'));
const { FolderTemplates } = loadLater(() => import('@/features/folders/create/FolderTemplates'));
const { ChooseDefaultList } = loadLater(() => import('@/features/folders/defaultLists/ChooseDefaultList'));
const { FolderFormNavigator } = loadLater(() => import('./FolderFormNavigator'), true);
const { FolderReminderFormNavigator } = loadLater(
  () => import('@/features/folders/folderReminder/FolderReminderFormNavigator'),
);
const { EventDetails } = loadLater(() => import('@/features/events/details/EventDetails'));
const { EventFormNavigator } = loadLater(() => import('@/features/events/form/EventFormNavigator'));
const { TaskFormNavigator } = loadLater(() => import('@/features/events/tasks/TaskFormNavigator'));
const { ArchivedFolders } = loadLater(() => import('@/features/folders/foldersTab/ArchivedFolders'));
const { RearrangeFolders } = loadLater(() => import('@/features/folders/rearrange/RearrangeFolders'));
const { StarredNavigator } = loadLater(() => import('@/features/folders/starred/StarredNavigator'));
const { RecipeFormNavigator } = loadLater(() => import('@/features/recipes/form/RecipeFormNavigator'));
const { RecipeDetailsNavigator } = loadLater(
  () => import('@/features/recipes/details/RecipeDetailsNavigator'),
);
const { MealPlanPreferencesNavigator } = loadLater(
  () => import('@/features/recipes/preferences/MealPlanPreferencesNavigator'),
);
const { RecipeSearchNavigator } = loadLater(() => import('@/features/recipes/search/RecipeSearchNavigator'));
const { ActivityFeed } = loadLater(() => import('@/features/inbox/activity/ActivityFeed'));
const { EventDiscussion } = loadLater(() => import('@/features/inbox/chat/EventDiscussion'));
const { TaskDiscussion } = loadLater(() => import('@/features/inbox/chat/TaskDiscussion'));
const { PlanParticipants } = loadLater(() => import('@/features/inbox/chat/PlanParticipants'));
const { Search } = loadLater(() => import('@/features/inbox/search/Search'), true);
const { TarvoUpdateDetails } = loadLater(() => import('@/features/inbox/updates/TarvoUpdateDetails'));
const { ChooseTarvoZuntoFolder } = loadLater(() => import('@/features/recipes/ai/ChooseTarvoZuntoFolder'));
const { AIMealPlanPrompt } = loadLater(() => import('@/features/recipes/ai/mealIdeas/AIMealPlanPrompt'));
const { SuggestedRecipesNavigator } = loadLater(
  () => import('@/features/recipes/ai/mealIdeas/SuggestedRecipesNavigator'),
);
const { MealPlanDetails } = loadLater(() => import('@/features/recipes/mealPlan/MealPlanDetails'));
const { MealPlanPreferencesSuccess } = loadLater(
  () => import('@/features/recipes/preferences/MealPlanPreferencesSuccess'),
);
const { RecipeURLViewer } = loadLater(() => import('@/features/recipes/webImport/RecipeURLViewer'));
const { SettingsNavigator } = loadLater(() => import('@/features/settings/SettingsNavigator'));
const { WeatherForecastDetails } = loadLater(
  () => import('@/features/weather/details/WeatherForecastDetails'),
);
const { WeatherLocationPicker } = loadLater(() => import('@/features/weather/places/WeatherLocationPicker'));
const { TarvoIntroPlaylist } = loadLater(() => import('@/features/folders/guideFilms/TarvoIntroPlaylist'));
const { CustomColorPicker } = loadLater(() => import('@/design/pickers/CustomColorPicker'));
const { WebView } = loadLater(() => import('./WebView'));
const { CoverPhotoViewer } = loadLater(() => import('@/media/coverPhotos/CoverPhotoViewer'));
const { ImageCropper } = loadLater(() => import('@/media/cropper/ImageCropper'));

const Stack = createStack<Routes>();

/** Every screen of the signed-in app. A feature adds its screens here, and those of a folder to the folder's stack. */
export function AppNavigator() {
  const { Surface } = useSurface();
  return (
    <Stack.Navigator
      screenOptions={useDefaultScreenOptions({ headerShown: false })}
      screenLayout={({ children }) => <WaitForCode fallback={<LoadingScreen />}>{children}</WaitForCode>}
    >
      <Stack.Screen name="Dashboard" component={DashboardNavigator} />
      <Stack.Screen
        name="Discussion"
        component={DiscussionNavigator}
        listeners={({ navigation, route }) => ({
          // A folder always has the dashboard beneath it, so that "back" leads somewhere.
          state: ({ data }) => {
            if (data?.state?.index !== 0) return;
            const { externalChatId } = folderOf(route.params);
            navigation.dispatch(
              CommonActions.reset({
                index: 1,
                routes: [{ name: 'Dashboard' }, { name: 'Discussion', params: { externalChatId } }],
              }),
            );
          },
        })}
      />
      <Stack.Screen name="SettingsStack" component={SettingsNavigator} />
      <Stack.Screen name="CalendarSettingsStack" component={CalendarSettingsNavigator} />
      <Stack.Screen name="CalendarCompareView" component={CompareView} options={ownHeader} />
      <Stack.Screen name="ChooseFamily" component={ChooseFamily} options={ownHeader} />
      <Stack.Screen name="ChooseDay" component={ChooseDay} options={ownHeader} />
      <Stack.Screen name="CoverPhotoViewer" component={CoverPhotoViewer} layout={modalLayout} />
      <Stack.Screen name="TarvoIntroPlaylist" component={TarvoIntroPlaylist} />
      <Stack.Screen
        name="Search"
        component={Search}
        options={{ headerShown: false, animation: 'slide_from_bottom' }}
      />
      <Stack.Screen name="ActivityFeed" component={ActivityFeed} options={ownHeader} />
      <Stack.Screen name="TarvoUpdateDetails" component={TarvoUpdateDetails} options={ownHeader} />
      <Stack.Screen name="FolderTemplates" component={FolderTemplates} options={ownHeader} />
      <Stack.Screen name="ArchivedFolders" component={ArchivedFolders} options={ownHeader} />
      <Stack.Screen name="RearrangeFolders" component={RearrangeFolders} options={ownHeader} />
      <Stack.Screen
        name="PinnedWeatherForecastDetails"
        component={WeatherForecastDetails}
        options={ownHeader}
      />
      <Stack.Group screenOptions={useModalOptions()} screenLayout={modalLayout}>
        <Stack.Screen
          name="ImageCropper"
          component={ImageCropper}
          options={{
            headerShown: false,
            presentation: Surface.select({
              phone: 'fullScreenModal',
              tabletPortrait: 'modal',
              tabletLandscape: 'modal',
            }),
          }}
        />
        <Stack.Screen name="WeatherForecastDetails" component={WeatherForecastDetails} options={ownHeader} />
        <Stack.Screen name="WeatherLocationPicker" component={WeatherLocationPicker} options={ownHeader} />
        <Stack.Screen name="CustomColorPicker" component={CustomColorPicker} options={ownHeader} />
        <Stack.Screen name="ChooseDefaultList" component={ChooseDefaultList} options={ownHeader} />
        <Stack.Screen name="EventDetails" component={EventDetails} options={{ headerShown: false }} />
        <Stack.Screen name="EventDiscussion" component={EventDiscussion} options={ownHeader} />
        <Stack.Screen name="TaskDiscussion" component={TaskDiscussion} options={ownHeader} />
        <Stack.Screen name="PlanParticipants" component={PlanParticipants} options={ownHeader} />
        <Stack.Screen name="EventForm" component={EventFormNavigator} options={ownHeader} />
        <Stack.Screen name="TaskForm" component={TaskFormNavigator} options={ownHeader} />
        <Stack.Screen name="FolderForm" component={FolderFormNavigator} options={ownHeader} />
        <Stack.Screen name="AddToolNavigator" component={AddToolNavigator} options={ownHeader} />
        <Stack.Screen
          name="FolderReminderFormStack"
          component={FolderReminderFormNavigator}
          options={ownHeader}
        />
        <Stack.Screen name="StarredNavigator" component={StarredNavigator} options={ownHeader} />
        <Stack.Screen
          name="RecipeForm"
          component={RecipeFormNavigator}
          options={{ ...ownHeader, gestureEnabled: false }}
        />
        <Stack.Screen name="ChooseTarvoZuntoFolder" component={ChooseTarvoZuntoFolder} options={ownHeader} />
        <Stack.Screen name="RecipeURLViewer" component={RecipeURLViewer} options={ownHeader} />
        <Stack.Screen
          name="AIMealPlanPrompt"
          component={AIMealPlanPrompt}
          options={{ ...ownHeader, gestureEnabled: false }}
        />
        <Stack.Screen
          name="SuggestedRecipesNavigator"
          component={SuggestedRecipesNavigator}
          options={{ ...ownHeader, gestureEnabled: false }}
        />
        <Stack.Screen name="MealPlanDetails" component={MealPlanDetails} options={ownHeader} />
        <Stack.Screen
          name="MealPlanPreferencesSuccess"
          component={MealPlanPreferencesSuccess}
          options={ownHeader}
        />
        <Stack.Screen name="RecipeSearch" component={RecipeSearchNavigator} options={ownHeader} />
        <Stack.Screen name="RecipeDetailsNavigator" component={RecipeDetailsNavigator} options={ownHeader} />
        <Stack.Screen
          name="MealPlanPreferencesNavigator"
          component={MealPlanPreferencesNavigator}
          options={{ ...ownHeader, gestureEnabled: false }}
        />
        <Stack.Screen name="InviteStack" component={InviteNavigator} options={ownHeader} />
        <Stack.Screen
          name="ConfirmUserAccount"
          component={ConfirmUserAccount}
          options={{ title: '', headerShown: true }}
        />
        <Stack.Screen
          name="PinnedWeatherLocationPicker"
          component={WeatherLocationPicker}
          options={ownHeader}
        />
        <Stack.Screen name="WebView" component={WebView} options={{ ...ownHeader, gestureEnabled: false }} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
