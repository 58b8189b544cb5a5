import { useReactiveVar } from '@apollo/client/react';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { Box } from '@/design/primitives/Box';
import { ManageArchivedFolderButton } from './ManageArchivedFolderButton';
import type { FolderRecord } from './tileItem';
import { UnarchiveButton } from './UnarchiveButton';

export function ArchivedFolderTileFooter({ item }: { item: FolderRecord }) {
  const isOwner = useReactiveVar(reactiveCurrentUserId) === item.owner?.id;
  return (
    <Box marginTop="s">
      {isOwner ? <ManageArchivedFolderButton item={item} /> : <UnarchiveButton item={item} />}
    </Box>
  );
}
