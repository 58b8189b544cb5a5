import { createRef, type FC, useState } from 'react';
import { bindInputs } from '../primitives/bindInputs';
import { BottomSheetV2, type SheetControls } from './BottomSheetV2';
import type { SheetInputs, SheetVariant } from './Sheet';

/** Gives the component to draw, and what opens and closes it. */
export function useBottomSheet(variant?: SheetVariant) {
  const [sheet] = useState(() => bindSheet(variant));
  return sheet;
}

function bindSheet(variant?: SheetVariant) {
  const controls = createRef<SheetControls>();
  const Component: FC<SheetInputs> = bindInputs(BottomSheetV2, { variant, ref: controls });
  const show = () => controls.current?.present();
  const hide = () => controls.current?.dismiss();
  return [Component, show, hide] as const;
}
