import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

interface Handlers {
  /** A screen that isn't the one in front doesn't react. */
  removeOnBlur?: boolean;
  onActive?: () => void;
  onInactive?: () => void;
  onBackgrounded?: () => void;
}

/** Calls back when the app comes to the foreground or leaves it; always the functions of the last draw. */
export function useHandleAppStateChange(handlers: Handlers): void {
  const navigation = use(NavigationContext);
  const lastState = useRef(AppState.currentState);

  const onChange = useEffectEvent((state: AppStateStatus) => {
    const previous = lastState.current;
    lastState.current = state;
    if (state === previous || (handlers.removeOnBlur && navigation?.isFocused() === false)) return;
    if (state === 'active') handlers.onActive?.();
    if (state === 'background') handlers.onBackgrounded?.();
    if (state === 'inactive') handlers.onInactive?.();
  });

  useEffect(() => {
    const listener = AppState.addEventListener('change', onChange);
    return () => listener.remove();
  }, []);
}
