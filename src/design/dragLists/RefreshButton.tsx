import { useState } from 'react';
import { Pressable, type RefreshControlProps, View } from 'react-native';
import { hasMouse } from '@/platform/pointer/hasMouse';
import { Icon } from '../icons/Icon';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { spacing } from '../theme/tokens';

/**
 * Refreshes a list where nobody can pull it down. A mouse or the keyboard finds it beside the first row, where nothing
 * else is pressed. A finger needs more room than there is: for them, it stands under the list.
 */
export function RefreshButton({ refreshing, onRefresh }: RefreshControlProps) {
  const gutter = spacing[useSurfaceAwareGutters()];
  const isBeside = hasMouse();
  const width = isBeside ? gutter : 44;
  const [isPointedAt, setIsPointedAt] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const isShown = refreshing || isPointedAt || isFocused || !isBeside;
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
          ...(isBeside ? { position: 'absolute', right: 0 } : { alignSelf: 'center' }),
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
