import { useSyncExternalStore } from 'react';
import { Box } from '../primitives/Box';
import { noticeRoom } from './bottomEdge';

/** Stands beneath what scrolls by itself, such as a chat or a text, so that it ends above notices that stay. */
export function LastingNoticeRoom() {
  const { watch, read } = noticeRoom.lasting;
  return <Box height={useSyncExternalStore(watch, read)} maxHeight="50%" />;
}
