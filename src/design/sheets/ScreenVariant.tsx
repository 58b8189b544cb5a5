import { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { TopLayer } from '@/platform/layers/TopLayer';
import { ForwardedContent, useForwardedContent } from './ForwardedContent';
import { SheetContent } from './SheetContent';
import type { PresentedSheet, SheetInputs } from './sheetTypes';
import { useBottomSheetStyles } from './useBottomSheetStyles';
import { useSheetSettings } from './useSheetSettings';

interface ScreenVariantProps extends SheetInputs {
  ref?: Ref<PresentedSheet> | undefined;
}

const ModalTopLayer = ({ children }: { children?: ReactNode }) => <TopLayer isModal>{children}</TopLayer>;

/** A sheet above every screen and header. */
export function ScreenVariant({ ref, onRequestClose, children, ...inputs }: ScreenVariantProps) {
  const sheet = useRef<BottomSheetModal>(null);
  // The library never opens a sheet again that was dismissed while it wasn't shown, or presented while leaving.
  const phase = useRef<'hidden' | 'shown' | 'leaving' | 'returning'>('hidden');
  const content = useForwardedContent(children);
  const settings = useSheetSettings(inputs);
  const flat = useBottomSheetStyles({ showShadow: false });

  const present = () => {
    if (phase.current === 'hidden') {
      phase.current = 'shown';
      sheet.current?.present();
    } else if (phase.current === 'leaving') {
      phase.current = 'returning';
    }
  };
  const dismiss = () => {
    if (phase.current === 'shown') sheet.current?.dismiss();
    if (phase.current !== 'hidden') phase.current = 'leaving';
  };
  const handleDismiss = () => {
    const returns = phase.current === 'returning';
    phase.current = 'hidden';
    if (returns) present();
    else onRequestClose?.();
  };
  useImperativeHandle(ref, () => ({ present, dismiss }));

  return (
    <BottomSheetModal
      {...settings}
      ref={sheet}
      containerComponent={inputs.showBackdrop ? ModalTopLayer : TopLayer}
      style={flat}
      onAnimate={(_from, to) => {
        if (to === -1 && phase.current === 'shown') phase.current = 'leaving';
      }}
      onDismiss={handleDismiss}
    >
      <SheetContent {...inputs} open onEscape={dismiss}>
        <ForwardedContent cell={content} />
      </SheetContent>
    </BottomSheetModal>
  );
}
