import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { closeWithLinks } from '@/core/navigation/openMenus';
import { leaveTextField } from '@/platform/keyboard/leaveTextField';
import { useHandleEscapeKey } from './useHandleEscapeKey';

/**
 * For what stands open over the screens: it sends the keyboard away, and Escape, the back button of a phone and a link
 * that is followed close it.
 */
export function useMenu(close: (() => void) | undefined, isOpen: boolean): void {
  useHandleEscapeKey(close, isOpen);
  const closeNow = useEffectEvent(() => close?.());
  useEffect(() => (isOpen ? closeWithLinks(() => closeNow()) : undefined), [isOpen]);
  // Before a text field of its own can ask for the keyboard.
  useLayoutEffect(() => {
    if (isOpen) leaveTextField();
  }, [isOpen]);
}
