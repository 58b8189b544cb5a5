import { useEffect, useEffectEvent } from 'react';
import { closeWithLinks } from '@/core/navigation/openMenus';
import { useHandleEscapeKey } from './useHandleEscapeKey';

/** For what stands open over the screens: Escape, the back button of a phone and a link that is followed close it. */
export function useMenu(close: (() => void) | undefined, isOpen: boolean): void {
  useHandleEscapeKey(close, isOpen);
  const closeNow = useEffectEvent(() => close?.());
  useEffect(() => (isOpen ? closeWithLinks(() => closeNow()) : undefined), [isOpen]);
}
