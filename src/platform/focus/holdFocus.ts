import type { HostInstance } from 'react-native';
import { moveFocus } from './moveFocus';

const HIDDEN = { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' };
const SHOWN = { accessibilityElementsHidden: false, importantForAccessibility: 'auto' };

/** What is drawn before this view in its screen. */
function behind(view: HostInstance): HostInstance[] {
  const found: HostInstance[] = [];
  for (
    let inner = view;
    inner && !inner.tagName.endsWith('Screen');
    inner = inner.parentElement as HostInstance
  )
    for (let other = inner.previousElementSibling; other; other = other.previousElementSibling)
      found.push(other as HostInstance);
  return found;
}

/** As `moveFocus`, for what covers the rest of its screen: screen readers don't leave it before they are let go. */
export function holdFocus(view: HostInstance): () => void {
  const letGo = moveFocus(view);
  const others = behind(view);
  for (const other of others) other.setNativeProps(HIDDEN);
  return () => {
    for (const other of others) other.setNativeProps(SHOWN);
    letGo();
  };
}
