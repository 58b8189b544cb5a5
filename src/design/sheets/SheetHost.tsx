import { LogBox } from 'react-native';

// The sheet library tells reanimated what only browsers need, which would cover the tab bar with warnings.
LogBox.ignoreLogs(['[Reanimated] Dependencies should only be used on the web']);

/** Mounted once around the navigation: the place above every screen where presented sheets are drawn. */
export { BottomSheetModalProvider as SheetHost } from '@gorhom/bottom-sheet';
