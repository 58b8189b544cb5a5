import { CommonActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazy, Suspense } from 'react';
import { InviteNavigator } from '@/features/accounts/invites/InviteNavigator';
import { ConfirmUserAccount } from '@/features/accounts/profile/ConfirmUserAccount';
import { AddToolNavigator } from '@/features/folders/create/AddToolNavigator';
import { FolderTemplates } from '@/features/folders/create/FolderTemplates';
import { ChooseDefaultList } from '@/features/folders/defaultLists/ChooseDefaultList';
import { FolderFormNavigator } from '@/features/folders/folderForm/FolderFormNavigator';
import { FolderReminderFormNavigator } from '@/features/folders/folderReminder/FolderReminderFormNavigator';
import { ArchivedFolders } from '@/features/folders/foldersTab/ArchivedFolders';
import { RearrangeFolders } from '@/features/folders/rearrange/RearrangeFolders';
import { StarredNavigator } from '@/features/folders/starred/StarredNavigator';
import { SettingsNavigator } from '@/features/settings/SettingsNavigator';
import { useSurface } from '@/shared/components/layout/useSurface';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { ActivityIndicatorScreen } from '@/shared/components/primitives/ActivityIndicatorScreen';
import { DashboardNavigator } from './DashboardNavigator';
import { DiscussionNavigator } from './DiscussionNavigator';
import { folderOf } from './folderOf';
import type { Routes } from './routes';
import { ownHeader, useModalOptions } from './stackOptions';
import { WebView } from './WebView';

const CoverPhotoViewer = lazy(async () => ({
  default: (await import('@/media/coverPhotos/CoverPhotoViewer')).CoverPhotoViewer,
}));
const ImageCropper = lazy(async () => ({
  default: (await import('@/media/cropper/ImageCropper')).ImageCropper,
}));

const Stack = createNativeStackNavigator<Routes>();

/** Every screen of the signed-in app. A feature adds its screens here, and those of a folder to the folder's stack. */
export function AppNavigator() {
  const { Surface } = useSurface();
  return (
    <Stack.Navigator
      screenOptions={useDefaultScreenOptions({ headerShown: false })}
      screenLayout={({ children }) => <Suspense fallback={<ActivityIndicatorScreen />}>{children}</Suspense>}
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
      <Stack.Screen name="CoverPhotoViewer" component={CoverPhotoViewer} />
      <Stack.Screen name="FolderTemplates" component={FolderTemplates} options={ownHeader} />
      <Stack.Screen name="ArchivedFolders" component={ArchivedFolders} options={ownHeader} />
      <Stack.Screen name="RearrangeFolders" component={RearrangeFolders} options={ownHeader} />
      <Stack.Group screenOptions={useModalOptions()}>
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
        <Stack.Screen name="ChooseDefaultList" component={ChooseDefaultList} options={ownHeader} />
        <Stack.Screen name="FolderForm" component={FolderFormNavigator} options={ownHeader} />
        <Stack.Screen name="AddToolNavigator" component={AddToolNavigator} options={ownHeader} />
        <Stack.Screen
          name="FolderReminderFormStack"
          component={FolderReminderFormNavigator}
          options={ownHeader}
        />
        <Stack.Screen name="StarredNavigator" component={StarredNavigator} options={ownHeader} />
        <Stack.Screen name="InviteStack" component={InviteNavigator} options={ownHeader} />
        <Stack.Screen
          name="ConfirmUserAccount"
          component={ConfirmUserAccount}
          options={{ title: '', headerShown: true }}
        />
        <Stack.Screen name="WebView" component={WebView} options={{ ...ownHeader, gestureEnabled: false }} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
