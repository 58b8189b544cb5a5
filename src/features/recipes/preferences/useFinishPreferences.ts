import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { goOn } from '@/core/navigation/goOn';
import { useCanOpen, useCloseScreen } from '@/core/navigation/navigationHelpers';
import { openRoute } from '@/core/navigation/navigationRef';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import type { PreferenceSteps } from './preferenceSteps';

/** Where the wizard leads: to the meal plan, and the first time on to the assistant's ideas. */
export function useFinishPreferences(params: PreferenceSteps['Diet']) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { key } = useRoute();
  const close = useCloseScreen();
  const canOpen = useCanOpen();

  const showPlan = () => {
    if (canOpen('MealPlan')) {
      goOn(() => navigation.navigate('MealPlan', params, { pop: true }));
      return;
    }
    close();
    if (canOpenInFolder('MealPlan')) openRoute('Discussion', { screen: 'MealPlan', params });
  };
  const finish = () => {
    const { routes } = navigation.getState();
    const beneath = routes[routes.findIndex((route) => route.key === key) - 1]?.name;
    if (params.hasSavedPreferences && beneath === 'AIMealPlanPrompt') {
      close();
      return;
    }
    const canSuggest = !params.hasSavedPreferences && canOpen('AIMealPlanPrompt');
    showPlan();
    if (!canSuggest) return;
    emitEvent('showMealPlanSuccessPrompt');
    navigation.navigate('AIMealPlanPrompt', params);
  };
  return { showPlan, finish };
}
