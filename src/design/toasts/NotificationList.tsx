import { randomUUID } from 'expo-crypto';
import { type Ref, useImperativeHandle, useState, useSyncExternalStore } from 'react';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { TopLayer } from '@/platform/layers/TopLayer';
import { useLingering } from '../modals/useLingering';
import { Box } from '../primitives/Box';
import { openSheets } from '../sheets/openSheets';
import { Notification, type NotificationInput } from './Notification';

const CHANGE_MS = 300;

export interface NotificationApi {
  /** Gives the id by which the notice can be cleared. */
  notify: (notice: NotificationInput) => string;
  clear: (id: string) => void;
  clearAll: () => void;
}

/** The notices above the bottom edge, the oldest at the bottom. Touches beside them reach the screen. */
export function NotificationList({ ref }: { ref?: Ref<NotificationApi> }) {
  const [notices, setNotices] = useState<readonly (NotificationInput & { id: string })[]>([]);
  const isCovered = useSyncExternalStore(openSheets.watch, openSheets.read) > 0;
  // Drawn anew, a notice has all its time again.
  const shown = isCovered ? [] : notices;
  const isShown = useLingering(shown.length > 0, CHANGE_MS);
  const clear = (id: string) => setNotices((old) => old.filter((notice) => notice.id !== id));

  useImperativeHandle(ref, () => ({
    notify: (notice) => {
      const id = randomUUID();
      setNotices((old) => [...old, { ...notice, id }]);
      return id;
    },
    clear,
    clearAll: () => setNotices([]),
  }));

  return (
    <TopLayer visible={isShown}>
      <Box
        position="absolute"
        bottom={0}
        width="100%"
        flexDirection="column-reverse"
        paddingHorizontal="m"
        paddingVertical={shown.length > 0 ? 'l' : 'none'}
        gap="xs"
        pointerEvents="box-none"
      >
        <Box pointerEvents="none" />
        {shown.map((notice) => (
          <Animated.View
            key={notice.id}
            entering={FadeIn.duration(CHANGE_MS)}
            exiting={FadeOut.duration(CHANGE_MS)}
            layout={LinearTransition.duration(CHANGE_MS)}
          >
            <Notification {...notice} onDismiss={clear} />
          </Animated.View>
        ))}
      </Box>
    </TopLayer>
  );
}
