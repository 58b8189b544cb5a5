import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';

// Keys and screen readers close a sheet by Escape, the back button or its gesture, not by a hidden button.
const look = {
  appearsOnIndex: 0,
  disappearsOnIndex: -1,
  accessible: false,
  accessibilityRole: null,
  accessibilityLabel: null,
  accessibilityHint: null,
} as const;

export function ClosingBackdrop(props: BottomSheetBackdropProps) {
  return <BottomSheetBackdrop {...props} {...look} />;
}

export function LockedBackdrop(props: BottomSheetBackdropProps) {
  return <BottomSheetBackdrop {...props} {...look} pressBehavior="none" />;
}
