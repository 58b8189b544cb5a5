import { useIsFocused } from '@react-navigation/native';
import { type DependencyList, useEffect, useEffectEvent, useRef } from 'react';

interface Options {
  /** Whether the screen's first appearance counts as gaining the focus. */
  executeFocusCallbackOnMount?: boolean;
  onMount?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** For a screen: what to do at its mount, and whenever it is left or returned to later. */
export function useCallbackAfterMount(options: Options, dependencies: DependencyList = []): void {
  const focused = useIsFocused();
  const mounted = useRef(false);

  const react = useEffectEvent(() => {
    if (!mounted.current) {
      mounted.current = true;
      options.onMount?.();
      if (options.executeFocusCallbackOnMount) options.onFocus?.();
    } else if (focused) options.onFocus?.();
    else options.onBlur?.();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what else counts as a change
  useEffect(react, [focused, ...dependencies]);
}
