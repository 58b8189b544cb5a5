import { randomUUID } from 'expo-crypto';
import { type Ref, useEffect, useImperativeHandle, useState, useSyncExternalStore } from 'react';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { AboveKeyboard } from '@/platform/keyboard/AboveKeyboard';
import { TopLayer } from '@/platform/layers/TopLayer';
import { bottomEdge, noticeRoom } from '../layout/bottomEdge';
import { TABLET_MAX_WIDTH } from '../layout/SurfaceAwareContainer';
import { useLingering } from '../modals/useLingering';
import { Box } from '../primitives/Box';
import { openSheets } from '../sheets/openSheets';
import { spacing } from '../theme/tokens';
import { Notification, type NotificationInput } from './Notification';

const CHANGE_MS = 300;

export interface NotificationApi {
  /** Gives the id by which the notice can be cleared. */
  notify: (notice: NotificationInput) => string;
  clear: (id: string) => void;
  clearAll: () => void;
}

type Notice = NotificationInput & { id: string };

/**
 * Notices of the same title share a place, where the latest is seen: "Undo" uncovers the one before, closing removes
 * all. Those that stay until something is done about them share it only with the very same.
 */
function placeOf({ id, title, TitleComponent, description, shouldPersist }: Notice): string {
  if (!title || TitleComponent) return id;
  return shouldPersist && typeof description === 'string' ? `${title} ${description}` : title;
}

/** The notices above whatever people use at the bottom edge, the oldest lowest. Touches beside them reach the screen. */
export function NotificationList({ ref }: { ref?: Ref<NotificationApi> }) {
  const [notices, setNotices] = useState<readonly Notice[]>([]);
  const isCovered = useSyncExternalStore(openSheets.watch, openSheets.read) > 0;
  const edge = useSyncExternalStore(bottomEdge.watch, bottomEdge.read);
  const places = new Map(notices.map((notice) => [placeOf(notice), notice]));
  // Drawn anew, a notice has all its time again.
  const shown: typeof places = isCovered ? new Map() : places;
  const isShown = useLingering(shown.size > 0, CHANGE_MS);
  const clear = (id: string) => setNotices((old) => old.filter((notice) => notice.id !== id));

  useImperativeHandle(ref, () => ({
    notify: (notice) => {
      const id = randomUUID();
      setNotices((old) => [...old, { ...notice, id }]);
      return id;
    },
    clear,
    clearAll: () => setNotices((old) => old.filter(({ isOngoing }) => isOngoing)),
  }));

  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  const roomFor = (some: readonly string[]) => {
    const height = some.reduce((sum, place) => sum + (heights[place] ?? 0), 0);
    return height && height + spacing.l + spacing.xs;
  };
  const all = roomFor([...places.keys()]);
  const lasting = roomFor([...places].flatMap(([place, { shouldPersist }]) => (shouldPersist ? place : [])));
  useEffect(() => {
    noticeRoom.all.write(all);
    noticeRoom.lasting.write(lasting);
    return () => {
      noticeRoom.all.write(0);
      noticeRoom.lasting.write(0);
    };
  }, [all, lasting]);

  return (
    <TopLayer visible={isShown}>
      <AboveKeyboard edge={edge}>
        {/* As high as the window, else what fades out would move along as the others close up. */}
        <Box
          flex={1}
          flexDirection="column-reverse"
          alignItems="center"
          paddingHorizontal="m"
          paddingVertical={isShown ? 'l' : 'none'}
          pointerEvents="box-none"
        >
          <Box pointerEvents="none" style={{ height: edge }} />
          {[...shown].map(([place, notice]) => (
            <Animated.View
              key={place}
              entering={FadeIn.duration(CHANGE_MS)}
              exiting={FadeOut.duration(CHANGE_MS)}
              layout={LinearTransition.duration(CHANGE_MS)}
              onLayout={({ nativeEvent }) =>
                setHeights((old) => ({ ...old, [place]: nativeEvent.layout.height }))
              }
              style={{ width: '100%', maxWidth: TABLET_MAX_WIDTH, paddingBottom: spacing.xs }}
            >
              <Notification
                {...notice}
                onReact={clear}
                onDismiss={() => setNotices((old) => old.filter((other) => placeOf(other) !== place))}
              />
            </Animated.View>
          ))}
        </Box>
      </AboveKeyboard>
    </TopLayer>
  );
}
