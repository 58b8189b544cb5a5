import { Background } from './Background';
import { Handle } from './Handle';
import { ClosingBackdrop, LockedBackdrop } from './SheetBackdrop';
import type { SheetInputs } from './sheetTypes';
import { useBottomSheetIOSReduceMotionOverride } from './useBottomSheetIOSReduceMotionOverride';

/** What both kinds of sheet tell the library. */
export function useSheetSettings(inputs: SheetInputs) {
  const { showBackdrop, showHandle, handleComponent = Handle, preventCloseOnTapOutside } = inputs;
  const backdrop = preventCloseOnTapOutside ? LockedBackdrop : ClosingBackdrop;
  return {
    ...useBottomSheetIOSReduceMotionOverride(),
    snapPoints: inputs.snapPoints,
    footerComponent: inputs.footerComponent,
    enableOverDrag: inputs.enableOverDrag ?? false,
    enablePanDownToClose: true,
    enableDynamicSizing: false,
    backgroundComponent: Background,
    backdropComponent: showBackdrop ? backdrop : undefined,
    handleComponent: showHandle ? handleComponent : null,
    // As one element it would hide its content from screen readers.
    accessible: false,
    accessibilityRole: null,
    accessibilityLabel: null,
  };
}
