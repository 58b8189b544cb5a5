import { Box, type BoxProps } from '@/shared/components/primitives/Box';
import type { ColorShades } from '@/shared/components/theme/colorMaths';

interface PreviewRowProps extends BoxProps {
  shades: ColorShades;
  hasDivider?: boolean;
}

export const PreviewRow = ({ shades, hasDivider = false, ...props }: PreviewRowProps) => (
  <Box
    paddingHorizontal="xs"
    paddingVertical="xxs"
    style={hasDivider && { borderBottomWidth: 1, borderBottomColor: shades[1] }}
    {...props}
  />
);
