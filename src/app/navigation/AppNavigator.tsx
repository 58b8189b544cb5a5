import { CommonActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ChooseDefaultList } from '@/features/folders/defaultLists/ChooseDefaultList';
import { ArchivedFolders } from '@/features/folders/foldersTab/ArchivedFolders';
import { RearrangeFolders } from '@/features/folders/rearrange/RearrangeFolders';
import { StarredNavigator } from '@/features/folders/starred/StarredNavigator';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { DashboardNavigator } from './DashboardNavigator';
import { DiscussionNavigator } from './DiscussionNavigator';
import { folderOf } from './folderOf';
import type { Routes } from './routes';
import { ownHeader, useModalOptions } from './stackOptions';

const Stack = createNativeStackNavigator<Routes>();

/** Every screen of the signed-in app. A feature adds its screens here, and those of a folder to the folder's stack. */
export function AppNavigator() {
  return (
    <Stack.Navigator screenOptions={useDefaultScreenOptions({ headerShown: false })}>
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
      <Stack.Screen name="ArchivedFolders" component={ArchivedFolders} options={ownHeader} />
      <Stack.Screen name="RearrangeFolders" component={RearrangeFolders} options={ownHeader} />
      <Stack.Group screenOptions={useModalOptions()}>
        <Stack.Screen name="ChooseDefaultList" component={ChooseDefaultList} options={ownHeader} />
        <Stack.Screen name="StarredNavigator" component={StarredNavigator} options={ownHeader} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
