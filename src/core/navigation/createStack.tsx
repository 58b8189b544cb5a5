import type { NavigationAction, ParamListBase, Router } from '@react-navigation/native';
// biome-ignore lint/style/noRestrictedImports: this is what the others use
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';

interface Place {
  screen?: unknown;
  params?: Place;
}

/** What names a screen inside a route, in records of its own all the way down. */
const copyPlace = (place: Place | undefined): Place | undefined =>
  place?.screen === undefined ? place : { ...place, params: copyPlace(place.params) };

const withOwnPlace = <Action extends NavigationAction>(action: Action): Action => {
  const payload = action.payload as { params?: Place } | undefined;
  return payload?.params ? { ...action, payload: { ...payload, params: copyPlace(payload.params) } } : action;
};

/** The navigation library follows each record of parameters once: given again, it would lead to a stack's first screen. */
const withOwnPlaces = (router: Pick<Router<never, NavigationAction>, 'getStateForAction'>) => ({
  getStateForAction: ((state, action, options) =>
    router.getStateForAction(state, withOwnPlace(action), options)) as typeof router.getStateForAction,
});

const Stack = createNativeStackNavigator();

const Navigator = (props: ComponentProps<typeof Stack.Navigator>) => (
  <Stack.Navigator UNSTABLE_router={withOwnPlaces as never} {...props} />
);

/** All stacks of the app are made by this. */
export const createStack = <Params extends ParamListBase>() =>
  ({ ...Stack, Navigator }) as unknown as ReturnType<typeof createNativeStackNavigator<Params>>;
