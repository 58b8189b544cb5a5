import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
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
