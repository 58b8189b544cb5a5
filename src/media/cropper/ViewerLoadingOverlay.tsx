import type { Size } from '@/design/images/getImageSize';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';

interface ViewerLoadingOverlayProps {
  loading: boolean;
  showBackground?: boolean | undefined;
  viewport?: Size | undefined;
}

export function ViewerLoadingOverlay({
  loading,
  showBackground = true,
  viewport,
}: ViewerLoadingOverlayProps) {
  const window = useWindowDimensions();
  if (!loading) return null;
  const { width, height } = viewport ?? window;
  const backgroundColor = colorWithOpacity({ color: 'black', opacity: showBackground ? 0.75 : 0 });
  return (
    <Box variant="centered" position="absolute" style={{ width, height, backgroundColor }}>
      <ActivityIndicator size="large" color="white" />
    </Box>
  );
}
