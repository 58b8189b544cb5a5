import type { GestureResponderEvent } from 'react-native';

/** Of what is higher the first line is enough. */
const LOW = 100;

/** Scrolls as little as it takes to show a view, whatever it lies in. */
export function showBeginning(view: GestureResponderEvent['currentTarget']): void {
  const element = view as unknown as HTMLElement;
  const beginning = (element.offsetHeight > LOW && element.firstElementChild) || element;
  beginning.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'smooth' });
}
