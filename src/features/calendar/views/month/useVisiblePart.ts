import { useDeferredValue, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** What is in sight, or will be after the next movement of the finger; changes in steps of half a page. */
export function useVisiblePart(pageHeight: number) {
  const step = Math.max(pageHeight / 2, 1);
  const [steps, setSteps] = useState(0);
  const ahead = useDeferredValue(2, 0);
  return {
    visible: { top: (steps - 1) * step, bottom: (steps + 2 + ahead) * step },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setSteps(Math.floor(nativeEvent.contentOffset.y / step)),
  };
}
