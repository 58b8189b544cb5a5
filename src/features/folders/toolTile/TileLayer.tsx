import type { DimensionValue } from 'react-native';
import { Box } from '@/design/primitives/Box';
import { colorWithOpacity } from '@/design/theme/colorMaths';

const TILE_LAYER_HEIGHT = 8;

interface TileLayerProps {
  widthPercentage: DimensionValue;
  gradientOpacity: number;
  backgroundColor: string;
}

/** The upper edge of a folder that lies behind the tile. */
export function TileLayer({ widthPercentage, gradientOpacity, backgroundColor }: TileLayerProps) {
  const corners = { borderTopLeftRadius: 'folderLayer', borderTopRightRadius: 'folderLayer' } as const;
  return (
    <Box
      {...corners}
      width={widthPercentage}
      height={TILE_LAYER_HEIGHT}
      overflow="hidden"
      style={{ backgroundColor }}
    >
      <Box
        flex={1}
        style={{ backgroundColor: colorWithOpacity({ color: 'softBlack', opacity: gradientOpacity }) }}
      />
    </Box>
  );
}
