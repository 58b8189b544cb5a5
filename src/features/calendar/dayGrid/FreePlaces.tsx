import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { pressedPoint } from '@/platform/pointer/pressedPoint';

/** A mouse that moves on by as much between pressing and letting go drags. */
const SLOP = 10;

interface FreePlacesProps {
  disabled?: boolean;
  style: StyleProp<ViewStyle>;
  /** Called with where inside the grid somebody tapped. */
  onTap: (point: { x: number; y: number }) => void;
  /** The lines of the grid. */
  children: ReactNode;
}

/** A grid in which a tap beside the items adds an event. */
export function FreePlaces({ disabled = false, style, onTap, children }: FreePlacesProps) {
  const canOpen = useCanOpen();
  const start = useRef({ pageX: 0, pageY: 0 });
  const onPress = (event: GestureResponderEvent) => {
    const { pageX, pageY } = event.nativeEvent;
    if (Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY) < SLOP)
      onTap(pressedPoint(event));
  };
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={disabled || !canOpen('EventForm')}
      style={[{ cursor: 'auto' }, style]}
      onPressIn={({ nativeEvent }) => {
        start.current = nativeEvent;
      }}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}
