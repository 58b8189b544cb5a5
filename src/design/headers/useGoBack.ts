import { NavigationContext, type NavigationProp, NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { closeRoute } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';

/** Closes the screen that holds the caller, once. Content of a sheet or dialog may stand outside any screen. */
export function useGoBack(): () => void {
  const navigation = use(NavigationContext) as NavigationProp<Routes> | undefined;
  const route = use(NavigationRouteContext);
  return () => {
    if (navigation && route) closeRoute(navigation, route.key);
  };
}

export interface BackOrPressInputs {
  /** A press goes back instead of calling `onPress`. */
  useGoBack?: boolean | undefined;
  onPress?: (() => void) | undefined;
}

export function useBackOrPress({ useGoBack: isBack, onPress }: BackOrPressInputs) {
  const goBack = useGoBack();
  return isBack ? goBack : onPress;
}
