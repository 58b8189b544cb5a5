import { Pressable, type RefreshControlProps } from 'react-native';
import { Icon } from '../icons/Icon';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { spacing } from '../theme/tokens';

const WIDTH = 44;
const GLYPH_SIZE = 16;

/** Refreshes a list where nobody can pull it down. */
export function RefreshButton({ refreshing, onRefresh }: RefreshControlProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <Pressable
      role="button"
      aria-label="Refresh"
      aria-busy={refreshing}
      disabled={refreshing}
      onPress={onRefresh}
      style={{
        ...{
          alignSelf: 'flex-end',
          alignItems: 'center',
          justifyContent: 'center',
          width: WIDTH,
          height: 24,
        },
        // The glyph ends where the rows end.
        marginRight: spacing[gutter] - (WIDTH - GLYPH_SIZE) / 2,
      }}
    >
      {refreshing ? (
        <ActivityIndicator noFill />
      ) : (
        <Icon name="ArrowRotateRight" size={GLYPH_SIZE} color="softGrey" />
      )}
    </Pressable>
  );
}
