import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { Box } from '@/design/primitives/Box';
import { palette } from '@/design/theme/palette';
import { Diet } from './Diet';
import { FamilySize } from './FamilySize';
import { PreferencesTabBar } from './PreferencesTabBar';
import { type PreferenceSteps, type StepName, steps } from './preferenceSteps';
import { Allergies, Dislikes } from './TagsStep';
import { useFinishPreferences } from './useFinishPreferences';
import { usePreviousPreferences } from './usePreviousPreferences';

const Tab = createBottomTabNavigator<PreferenceSteps>();
const screens: Record<StepName, ComponentType> = { Diet, Allergies, Dislikes, Family: FamilySize };
const OFFER_DELAY_MS = 250;

/** Asks in four steps what a family eats. */
export function MealPlanPreferencesNavigator() {
  const route = useRoute<RouteProp<Routes, 'MealPlanPreferencesNavigator'>>();
  const params = (route.params?.params ?? route.params) as PreferenceSteps['Diet'];
  const isFirstSetup = !params.hasSavedPreferences;
  const { showPlan, finish } = useFinishPreferences(params);
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const { sheet, show, count } = usePreviousPreferences(params);

  const offer = useEffectEvent(show);
  useEffect(() => {
    if (!isFirstSetup || count === 0) return;
    const timer = setTimeout(() => offer(), OFFER_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isFirstSetup, count]);

  const askToLeave = () =>
    showConfirmAction({
      options: [{ title: 'Yes, leave this form', onPress: showPlan }, { title: DEFAULT_ESCAPE_TEXT }],
    });
  return (
    <>
      <Tab.Navigator
        backBehavior="history"
        tabBar={(props) => (
          <PreferencesTabBar
            {...props}
            isFirstSetup={isFirstSetup}
            onLeaveDirty={askToLeave}
            onFinish={finish}
          />
        )}
        screenLayout={({ children }) => (
          <Box flex={1} {...column}>
            {children}
          </Box>
        )}
        screenOptions={{
          headerShown: false,
          animation: 'none',
          tabBarPosition: 'top',
          sceneStyle: { backgroundColor: palette.white },
        }}
      >
        {steps.map(({ name }) => (
          <Tab.Screen key={name} name={name} component={screens[name]} initialParams={params} />
        ))}
      </Tab.Navigator>
      {sheet}
      <ConfirmAction />
    </>
  );
}
