import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import { setInert } from '@/platform/focus/setInert';

interface PageProps {
  /** How many pages from where the pager began. */
  place: number;
  isShown: boolean;
  fillsHeight: boolean;
  children: ReactNode;
}

export function Page({ place, isShown, fillsHeight, children }: PageProps) {
  const view = useRef<HostInstance>(null);
  useLayoutEffect(() => setInert(view.current, !isShown), [isShown]);
  return (
    <View
      ref={view}
      aria-hidden={!isShown}
      style={{
        // The page that is shown gives the pager its height.
        position: isShown && !fillsHeight ? 'relative' : 'absolute',
        top: 0,
        bottom: fillsHeight ? 0 : undefined,
        left: `${place * 100}%`,
        width: '100%',
        overflow: fillsHeight ? 'hidden' : undefined,
      }}
    >
      {children}
    </View>
  );
}
