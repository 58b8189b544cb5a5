import type { GestureResponderEvent } from 'react-native';

/** For a view whose own menu a right click opens, in place of the browser's. */
export const contextMenu = (open: () => void): object => ({
  onContextMenu: (event: Event) => {
    event.preventDefault();
    open();
  },
});

/** Keys press what has the focus; the browser's own event may come then. */
export const isKeyPress = (event: GestureResponderEvent): boolean => 'key' in (event.nativeEvent ?? event);
