import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { DashboardHeader } from '@/design/headers/DashboardHeader';
import { TABS } from '@/design/navigation/navigationIcons';
import { View } from '@/features/calendar/tab/View';
import { Folders } from '@/features/folders/foldersTab/Folders';
import { useInitialRouteName } from '@/features/folders/useInitialRouteName';
import { InboxNavigator } from '@/features/inbox/InboxNavigator';
import { Todos } from '@/features/lists/todosTab/Todos';
import { SettingsDrawerContextProvider } from '@/features/settings/drawer/SettingsDrawerContextProvider';
import { useKeyboardShown } from '@/platform/keyboard/useKeyboardShown';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator<Routes>();
const screens: Record<(typeof TABS)[number], ComponentType> = {
  Calendar: View,
  Todos,
  MessagesStack: InboxNavigator,
  Folders,
};

export function DashboardNavigator() {
  const keyboardShown = useKeyboardShown();
  return (
    <SettingsDrawerContextProvider>
      <Tab.Navigator
        initialRouteName={useInitialRouteName(TABS) as (typeof TABS)[number]}
        tabBar={(props) => <TabBar {...props} visible={!keyboardShown} />}
        screenOptions={{ headerShown: true, header: () => null }}
      >
        {TABS.map((name) => (
          <Tab.Screen
            key={name}
            name={name}
            component={screens[name]}
            // The others bring their own.
            options={
              name === 'Todos' || name === 'Folders'
                ? { header: () => <DashboardHeader tab={name} /> }
                : undefined
            }
          />
        ))}
      </Tab.Navigator>
    </SettingsDrawerContextProvider>
  );
}
