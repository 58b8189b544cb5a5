import type { ReactNode } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';

interface ListDisplayProps {
  /** Stays in sight while the rows scroll. */
  header: ReactNode;
  children: ReactNode;
  onClose: () => void;
}

export function ListDisplay({ header, children, onClose }: ListDisplayProps) {
  const maxHeight = 0.7 * useWindowDimensions().height;
  return (
    <ScrollView
      stickyHeaderIndices={[0]}
      showsVerticalScrollIndicator={false}
      style={{ maxHeight }}
      contentContainerStyle={styles.content}
    >
      <Box backgroundColor="white" paddingVertical="s" rowGap="s">
        {header}
        <Box position="absolute" top={0} right={-spacing.s}>
          <Button variant="iconOnly" accessibilityLabel="Close" onPress={onClose}>
            <Icon name="XCloseBold" size={14} />
          </Button>
        </Box>
      </Box>
      <Box rowGap="xs">{children}</Box>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.s, paddingBottom: spacing.s },
});
