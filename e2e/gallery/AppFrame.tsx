import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/design/dialogs/DialogHost';

/** What the root of the app mounts around its screens, for pages that need it. */
export function AppFrame({ children }: { children: ReactNode }) {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        {children}
        <DialogHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
