import { createRef, type FC, useState } from 'react';
import { Keyboard } from 'react-native';
import { bindInputs } from '../primitives/bindInputs';
import { BottomSheetV2 } from './BottomSheetV2';
import type { InScreenSheet, PresentedSheet, SheetInputs, SheetVariant } from './sheetTypes';

/** Gives the component to draw, and what opens and closes it. */
export function useBottomSheet(variant?: SheetVariant) {
  const [sheet] = useState(() => bindSheet(variant));
  return sheet;
}

function bindSheet(variant?: SheetVariant) {
  const inScreen = createRef<InScreenSheet>();
  const presented = createRef<PresentedSheet>();
  const Component: FC<SheetInputs> = bindInputs(
    BottomSheetV2,
    variant ? { variant, ref: inScreen } : { ref: presented },
  );
  const show = () => {
    Keyboard.dismiss();
    inScreen.current?.expand();
    presented.current?.present();
  };
  const hide = () => {
    inScreen.current?.close();
    presented.current?.dismiss();
  };
  return [Component, show, hide] as const;
}
