import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
        paddingTop: spacing.m,
        paddingHorizontal: spacing.m,
        paddingBottom: bottom,
      }}
    >
      {rows.map(renderRow)}
    </ScrollView>
  );
}
