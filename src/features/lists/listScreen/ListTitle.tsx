import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Text, type TextProps } from '@/shared/components/primitives/Text';

/** The large line above a group of rows or tiles. */
export const ListTitle = (props: TextProps) => (
  <SurfaceAwareContainer>
    <Text role="heading" variant="headline-m" fontWeight="bold" marginVertical="xs" {...props} />
  </SurfaceAwareContainer>
);
