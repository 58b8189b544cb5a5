import { Button } from '@/shared/components/buttons/Button';
import { Ellipsis } from '@/shared/components/headers/Ellipsis';
import type { ColorInput } from '@/shared/components/theme/colorMaths';
import { useFolderActionsMenu } from '../data/useFolderActionsMenu';
import type { FolderRecord } from './tileItem';

interface EllipsisButtonProps {
  item: FolderRecord;
  color: ColorInput;
}

/** In the lower right corner of a tile, beside the tile's own button so that either can be reached by itself. */
export function EllipsisButton({ item, color }: EllipsisButtonProps) {
  const { onPress } = useFolderActionsMenu();
  return (
    <Button
      position="absolute"
      right={0}
      bottom={0}
      width={56}
      height={44}
      paddingRight="s"
      alignItems="flex-end"
      justifyContent="center"
      accessibilityLabel="Folder options"
      onPress={onPress(item)}
    >
      <Ellipsis size={4} color={color} />
    </Button>
  );
}
