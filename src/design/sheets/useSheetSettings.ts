import { Background } from './Background';
import { ClosingBackdrop, LockedBackdrop } from './SheetBackdrop';
import type { SheetInputs } from './sheetTypes';
import { useBottomSheetIOSReduceMotionOverride } from './useBottomSheetIOSReduceMotionOverride';

/** What both kinds of sheet tell the library. */
export function useSheetSettings(inputs: SheetInputs) {
  const { showBackdrop, preventCloseOnTapOutside } = inputs;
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
    // The handle is a part of the content: measured by the library, it holds up the opening.
    handleComponent: null,
    // As one element it would hide its content from screen readers.
    accessible: false,
    accessibilityRole: null,
    accessibilityLabel: null,
  };
}
