import BottomSheet from '@gorhom/bottom-sheet';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { SheetContent } from './SheetContent';
import type { InScreenSheet, SheetInputs, SheetVariant } from './sheetTypes';
import { useBottomSheetStyles } from './useBottomSheetStyles';
import { useSheetSettings } from './useSheetSettings';

interface ModalVariantProps extends SheetInputs {
  variant: SheetVariant;
  ref?: Ref<InScreenSheet> | undefined;
}

/** A sheet inside the body of its screen; the header above it is dimmed along. */
export function ModalVariant({
  variant,
  ref,
  style,
  onRequestClose,
  children,
  ...inputs
}: ModalVariantProps) {
  const sheet = useRef<BottomSheet>(null);
  const [open, setOpen] = useState(false);
  const [inSight, setInSight] = useState(false);
  const settings = useSheetSettings(inputs);
  const flat = useBottomSheetStyles({ showShadow: false });
  const dimsHeader = variant === 'modal' && inputs.showBackdrop;

  useImperativeHandle(ref, () => ({
    expand: () => sheet.current?.expand(),
    close: () => sheet.current?.close(),
  }));

  const follow = (index: number) => {
    setOpen(index > -1);
    if (dimsHeader) reactiveOptionMenuVisible(index > -1);
  };
  // Closed while it still opens, as by a double tap, the sheet tells nobody.
  const position = useSharedValue(-1);
  const noteClosed = () => {
    setInSight(false);
    follow(-1);
  };
  useAnimatedReaction(
    () => position.get() > -1,
    (isShown, wasShown) => {
      if (wasShown && !isShown) scheduleOnRN(noteClosed);
    },
  );
  // A screen can be left with its sheet open.
  useEffect(
    () => (dimsHeader && open ? () => void reactiveOptionMenuVisible(false) : undefined),
    [dimsHeader, open],
  );

  return (
    <BottomSheet
      {...settings}
      ref={sheet}
      index={-1}
      animatedIndex={position}
      // Closed, it lies below the edge of a screen that may become taller.
      style={[style ?? flat, !inSight && styles.hidden]}
      onAnimate={(_from, to) => {
        if (to > -1) setInSight(true);
        follow(to);
      }}
      onChange={(index) => {
        setInSight(index > -1);
        follow(index);
      }}
      onClose={onRequestClose}
    >
      <SheetContent {...inputs} open={open} onEscape={() => sheet.current?.close()}>
        {children}
      </SheetContent>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
