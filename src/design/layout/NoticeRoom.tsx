import { useSyncExternalStore } from 'react';
import { Box } from '../primitives/Box';
import { noticeRoom } from './bottomEdge';

/** Stands at the end of what notices that stay would hide. */
export const NoticeRoom = () => (
  <Box height={useSyncExternalStore(noticeRoom.watch, noticeRoom.read)} maxHeight="50%" />
);
