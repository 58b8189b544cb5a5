import { Box } from '@/design/primitives/Box';
import { isOwnFolder } from '../data/folderActions';
import { ManageArchivedFolderButton } from './ManageArchivedFolderButton';
import type { FolderRecord } from './tileItem';
import { UnarchiveButton } from './UnarchiveButton';

export function ArchivedFolderTileFooter({ item }: { item: FolderRecord }) {
  return (
    <Box marginTop="s">
      {isOwnFolder(item) ? <ManageArchivedFolderButton item={item} /> : <UnarchiveButton item={item} />}
    </Box>
  );
}
