import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';

export interface Reading {
  /** Nothing is known of these days: they only look free. */
  isUnread: boolean;
  error?: unknown;
  refetch: () => Promise<unknown>;
}

/** Lies over days of which the server hasn't told anything yet. */
export function UnreadCalendar({ isUnread, error, refetch }: Reading) {
  if (!isUnread) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover, !error && styles.passive]}>
      {error ? (
        <LoadFailed
          text="The calendar can't be read right now."
          onTryAgain={() => void refetch().catch(() => {})}
        />
      ) : (
        <ActivityIndicator size="large" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { zIndex: 100 }, passive: { pointerEvents: 'none' } });
