import { StyleSheet } from 'react-native';
import { IconButton } from '@/design/headers/IconButton';
import { useSurface } from '@/design/layout/useSurface';
import { Box } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';

interface PageArrowsProps {
  index: number;
  count: number;
  onTurn: (index: number) => void;
}

/** For those who can't swipe. On a phone the photos need the room. */
export function PageArrows({ index, count, onTurn }: PageArrowsProps) {
  if (useSurface().Surface.name === 'phone') return null;
  const look = { color: 'white', backgroundColor: 'black' } as const;
  return (
    <Box style={styles.layer}>
      {index > 0 && (
        <Box style={styles.left}>
          <IconButton
            {...look}
            icon="ChevronLeftFat"
            accessibilityLabel="Previous photo"
            onPress={() => onTurn(index - 1)}
          />
        </Box>
      )}
      {index < count - 1 && (
        <Box style={styles.right}>
          <IconButton
            {...look}
            icon="ChevronRight"
            accessibilityLabel="Next photo"
            onPress={() => onTurn(index + 1)}
          />
        </Box>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'box-none' },
  left: { position: 'absolute', left: spacing.m },
  right: { position: 'absolute', right: spacing.m },
});
