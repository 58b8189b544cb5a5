import type { GestureResponderEvent } from 'react-native';

export function pressedPoint({ nativeEvent }: GestureResponderEvent): { x: number; y: number } {
  const { offsetX, offsetY } = nativeEvent as unknown as MouseEvent;
  return { x: offsetX, y: offsetY };
}
