import { Pressable, type RefreshControlProps, View } from 'react-native';
import { Icon } from '../icons/Icon';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { spacing } from '../theme/tokens';

/** Refreshes a list where nobody can pull it down. It stands beside the first row, where nothing else is pressed. */
export function RefreshButton({ refreshing, onRefresh }: RefreshControlProps) {
  const width = spacing[useSurfaceAwareGutters()];
  return (
    <View style={{ zIndex: 1 }}>
      <Pressable
        role="button"
        aria-label="Refresh"
        aria-busy={refreshing}
        disabled={refreshing}
        onPress={onRefresh}
        style={{
          position: 'absolute',
          right: 0,
          alignItems: 'center',
          justifyContent: 'center',
          width,
          height: 44,
        }}
      >
        {refreshing ? (
          <ActivityIndicator noFill />
        ) : (
          <Icon name="ArrowRotateRight" size={Math.min(width - spacing.xxs, 16)} color="softGrey" />
        )}
      </Pressable>
    </View>
  );
}
