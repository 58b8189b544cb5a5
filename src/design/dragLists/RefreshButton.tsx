import { useState } from 'react';
import { Pressable, type RefreshControlProps, View } from 'react-native';
import { hasMouse } from '@/platform/pointer/hasMouse';
import { Icon } from '../icons/Icon';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { spacing } from '../theme/tokens';

/**
 * Refreshes a list where nobody can pull it down. It stands beside the first row, where nothing else is pressed; a mouse
 * or the keyboard finds it there, fingers see it.
 */
export function RefreshButton({ refreshing, onRefresh }: RefreshControlProps) {
  const width = spacing[useSurfaceAwareGutters()];
  const [isPointedAt, setIsPointedAt] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const isShown = refreshing || isPointedAt || isFocused || !hasMouse();
  return (
    <View style={{ zIndex: 1 }}>
      <Pressable
        role="button"
        aria-label="Refresh"
        aria-busy={refreshing}
        disabled={refreshing}
        onPress={onRefresh}
        onHoverIn={() => setIsPointedAt(true)}
        onHoverOut={() => setIsPointedAt(false)}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={{
          position: 'absolute',
          right: 0,
          alignItems: 'center',
          justifyContent: 'center',
          width,
          height: 44,
          opacity: isShown ? 1 : 0,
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
