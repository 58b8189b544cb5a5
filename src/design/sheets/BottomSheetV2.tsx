import type { Ref } from 'react';
import { ModalVariant } from './ModalVariant';
import { ScreenVariant } from './ScreenVariant';
import type { InScreenSheet, PresentedSheet, SheetInputs, SheetVariant } from './sheetTypes';

type BottomSheetV2Props = SheetInputs &
  ({ variant: SheetVariant; ref?: Ref<InScreenSheet> } | { variant?: undefined; ref?: Ref<PresentedSheet> });

/** A sheet inside its screen for the variants, else one above every screen and header. */
export function BottomSheetV2(props: BottomSheetV2Props) {
  return props.variant ? <ModalVariant {...props} /> : <ScreenVariant {...props} />;
}
