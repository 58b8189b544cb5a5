import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TABLET_MAX_WIDTH } from '@/design/layout/SurfaceAwareContainer';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';

interface RecipeDetailsContentListProps<Row> {
  rows: readonly Row[];
  renderRow: (row: Row, index: number) => ReactNode;
}

export function RecipeDetailsContentList<Row>({ rows, renderRow }: RecipeDetailsContentListProps<Row>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        maxWidth: TABLET_MAX_WIDTH,
        paddingTop: spacing.m,
        paddingHorizontal: spacing.m,
        paddingBottom: bottom,
      }}
    >
      {rows.map(renderRow)}
    </ScrollView>
  );
}
