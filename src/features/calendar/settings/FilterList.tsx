import type { ReactNode } from 'react';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';

export function FilterList({ children }: { children: ReactNode }) {
  const { bottom } = usePlatformInsets();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ ...column, paddingTop: spacing.xs, rowGap: spacing.xs, paddingBottom: bottom }}
    >
      {children}
    </ScrollView>
  );
}
