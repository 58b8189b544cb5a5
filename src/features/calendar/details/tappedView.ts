import type { GestureResponderEvent } from 'react-native';
import { showBeginning } from '@/platform/views/showBeginning';

type TappedView = GestureResponderEvent['currentTarget'];

let tapped: TappedView | undefined;

export const rememberTappedView = (view: TappedView): void => {
  tapped = view;
};

/** Once the sheet covers so much of the screen: what was tapped may have lain there. */
export function keepTappedViewInSight(covered: number): void {
  if (tapped && covered > 0) showBeginning(tapped);
  tapped = undefined;
}
