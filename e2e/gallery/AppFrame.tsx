import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/design/dialogs/DialogHost';
import { SheetHost } from '@/design/sheets/SheetHost';

/** What the root of the app mounts around its screens, for pages that need it. */
export function AppFrame({ children }: { children: ReactNode }) {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <SheetHost>{children}</SheetHost>
        <DialogHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
