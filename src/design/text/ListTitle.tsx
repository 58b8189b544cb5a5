import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text, type TextProps } from '@/design/primitives/Text';

interface ListTitleProps extends Omit<TextProps, 'children'> {
  title: string;
}

/** The large line above a group of rows or tiles. */
export const ListTitle = ({ title, ...props }: ListTitleProps) => (
  <SurfaceAwareContainer>
    <Text role="heading" variant="headline-m" fontWeight="bold" marginVertical="xs" {...props}>
      {title}
    </Text>
  </SurfaceAwareContainer>
);
