import { type Ref, useImperativeHandle, useState } from 'react';
import { Sheet, type SheetInputs, type SheetVariant } from './Sheet';

/** Inside its screen a sheet expands and closes, above every screen it is presented and dismissed. */
export interface SheetControls {
  expand: () => void;
  close: () => void;
  present: () => void;
  dismiss: () => void;
}

interface BottomSheetV2Props extends SheetInputs {
  variant?: SheetVariant | undefined;
  ref?: Ref<SheetControls>;
}

/** A sheet that is opened and closed from outside. */
export function BottomSheetV2({ ref, ...inputs }: BottomSheetV2Props) {
  const [open, setOpen] = useState(false);
  const show = () => setOpen(true);
  const hide = () => setOpen(false);
  useImperativeHandle(ref, () => ({ expand: show, close: hide, present: show, dismiss: hide }));
  return <Sheet {...inputs} open={open} onClose={hide} />;
}
