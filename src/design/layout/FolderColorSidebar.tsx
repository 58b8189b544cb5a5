import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '../primitives/Box';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';

interface FolderColorSidebarProps {
  color?: ColorInput | undefined;
  width: number;
}

/** Tells by its colour, along the left edge of its container, which folder something belongs to. */
export function FolderColorSidebar({ color, width }: FolderColorSidebarProps) {
  const isShown = useReactiveSettings('showFolderColorSidebar');
  if (!isShown) return null;
  return (
    <Box
      position="absolute"
      top={0}
      bottom={0}
      left={0}
      width={width}
      style={{ backgroundColor: hexColorFromThemeColor(color), pointerEvents: 'none' }}
    />
  );
}
