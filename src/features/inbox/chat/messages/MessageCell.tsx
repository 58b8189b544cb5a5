import type { RefObject } from 'react';
import { type HostInstance, View, type ViewProps } from 'react-native';
import { useReadingOrder } from '@/platform/focus/useReadingOrder';

interface MessageCellProps extends ViewProps {
  ref: RefObject<HostInstance | null>;
  index: number;
}

/** What the list draws a message in, and uses again for another. */
export const MessageCell = ({ index, ...props }: MessageCellProps) => (
  <View role="listitem" {...useReadingOrder(props.ref, index)} {...props} />
);
