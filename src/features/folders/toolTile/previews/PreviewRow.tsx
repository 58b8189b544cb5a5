import { Box, type BoxProps } from '@/design/primitives/Box';
import type { ColorShades } from '@/design/theme/colorMaths';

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
