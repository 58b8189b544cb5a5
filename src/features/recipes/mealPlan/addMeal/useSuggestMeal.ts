import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { RouteName, Routes } from '@/core/navigation/routes';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { useMealPlanPreferences } from '../../preferences/useMealPlanPreferences';

/** Leads to the assistant's meal ideas, by way of the family's preferences where they are still unknown. */
export function useSuggestMeal() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>();
  const { hasPreference, isUnknown } = useMealPlanPreferences(params.listId);
  const hasSets = Boolean(useReactiveVar(reactiveCurrentUser)?.mealPlanPreferences);
  const canOpen = useCanOpen();

  const suggestMeal = () => {
    // The stack that holds this modal puts the other screen in its place.
    const replace = (route: RouteName, given: object) =>
      navigation.dispatch(StackActions.replace(route, given));
    if (hasPreference) replace('AIMealPlanPrompt', params);
    else if (!hasSets && canOpen('MealPlanPreferencesIntro')) replace('MealPlanPreferencesIntro', params);
    else replace('MealPlanPreferencesNavigator', { screen: 'Diet', params });
  };
  return { suggestMeal, canSuggest: canOpen('AIMealPlanPrompt'), isUnknown };
}
