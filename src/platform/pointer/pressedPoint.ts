import type { GestureResponderEvent } from 'react-native';

/** Where inside itself an element was pressed. What lies in it must let presses through. */
export const pressedPoint = ({ nativeEvent }: GestureResponderEvent): { x: number; y: number } => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
