import type { BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import type { FC, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface InScreenSheet {
  expand: () => void;
  close: () => void;
}

export interface PresentedSheet {
  present: () => void;
  dismiss: () => void;
}

export interface SheetInputs {
  /** What it is, for those who don't see it. */
  label?: string;
  /** Heights in points, or as a part of the height there is: "50%". */
  snapPoints: (number | string)[];
  showBackdrop?: boolean;
  showHandle?: boolean;
  handleComponent?: FC;
  footerComponent?: FC<BottomSheetFooterProps>;
  enableOverDrag?: boolean;
  preventCloseOnTapOutside?: boolean;
  /** Only for a sheet inside its screen. */
  style?: StyleProp<ViewStyle>;
  onRequestClose?: () => void;
  children?: ReactNode;
}

export type SheetVariant = 'modal' | 'modal-no-header';
