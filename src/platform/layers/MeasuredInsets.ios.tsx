import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** A modal screen is a card here that ends below the status bar, and nobody else tells that to its header. */
export const MeasuredInsets = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider style={styles.fitted}>{children}</SafeAreaProvider>
);

const styles = StyleSheet.create({ fitted: { flex: 0 } });
