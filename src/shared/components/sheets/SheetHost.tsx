/** Mounted once around the navigation: the place above every screen where presented sheets are drawn. */
export { BottomSheetModalProvider as SheetHost } from '@gorhom/bottom-sheet';
