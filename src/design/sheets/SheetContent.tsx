import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { moveFocus } from '@/platform/focus/moveFocus';
import { useHandleEscapeKey } from '../modals/useHandleEscapeKey';
import { Box } from '../primitives/Box';
import { Handle } from './Handle';
import type { SheetInputs } from './sheetTypes';

const SLIDING_MS = 250;

interface SheetContentProps
  extends Pick<SheetInputs, 'label' | 'showBackdrop' | 'showHandle' | 'handleComponent'> {
  open: boolean;
  onEscape: () => void;
  children: ReactNode;
}

export function SheetContent({
  open,
  onEscape,
  label = 'Options',
  showBackdrop = false,
  showHandle,
  handleComponent: SheetHandle = Handle,
  children,
}: SheetContentProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const { animatedKeyboardState } = useBottomSheetInternal();
  useHandleEscapeKey(onEscape, open);

  // Without a backdrop, what lies behind stays in use.
  const isAlone = open && showBackdrop;
  useEffect(() => (isAlone && view.current ? moveFocus(view.current) : undefined), [isAlone]);

  // The second tap of a double tap must not choose what slides beneath the finger, such as "Yes, delete".
  const [isStill, setIsStill] = useState(false);
  useEffect(() => {
    if (!open) return;
    const timer = setTimeout(() => setIsStill(true), SLIDING_MS);
    return () => {
      clearTimeout(timer);
      setIsStill(false);
    };
  }, [open]);

  // The sheet makes room for the keyboard only for text fields that it knows. While it is open, all are its own.
  useEffect(() => {
    if (!open) return;
    animatedKeyboardState.set((state) => ({ ...state, target: 1 }));
    return () => animatedKeyboardState.set((state) => ({ ...state, target: undefined }));
  }, [open, animatedKeyboardState]);

  return (
    <Box
      ref={view}
      flex={1}
      backgroundColor="white"
      display={open ? 'flex' : 'none'}
      tabIndex={-1}
      role="dialog"
      aria-label={label}
      aria-modal={showBackdrop}
      onAccessibilityEscape={onEscape}
      style={{ outlineWidth: 0 }}
    >
      {showHandle ? <SheetHandle /> : null}
      {children}
      {!isStill && <View style={StyleSheet.absoluteFill} />}
    </Box>
  );
}
