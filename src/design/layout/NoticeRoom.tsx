import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState, useSyncExternalStore } from 'react';
import { Box } from '../primitives/Box';
import { noticeRoom } from './bottomEdge';

/**
 * Stands at the end of what scrolls, so that it comes out from under notices. The room stays until the screen is opened
 * again: nothing moves under a finger when they go.
 */
export function NoticeRoom() {
  const covered = useSyncExternalStore(noticeRoom.all.watch, noticeRoom.all.read);
  const [height, setHeight] = useState(0);
  if (covered > height) setHeight(covered);
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('focus', () => setHeight(0)), [navigation]);
  return <Box height={height} />;
}
