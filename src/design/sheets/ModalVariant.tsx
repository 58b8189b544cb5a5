import BottomSheet from '@gorhom/bottom-sheet';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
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
      style={style ?? flat}
      onAnimate={(_from, to) => follow(to)}
      onChange={follow}
      onClose={onRequestClose}
    >
      <SheetContent {...inputs} open={open} onEscape={() => sheet.current?.close()}>
        {children}
      </SheetContent>
    </BottomSheet>
  );
}
