import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Box } from '@/design/primitives/Box';
import { AddModal } from '../create/AddModal';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useEducationPlaylist } from '../guideFilms/useEducationPlaylist';
import { FolderActionsRow } from './FolderActionsRow';
import { FolderCoverPhotoHeader } from './FolderCoverPhotoHeader';
import { FolderDetails } from './FolderDetails';
import { FolderHeader } from './FolderHeader';
import { NewToolFooter } from './NewToolFooter';
import { StackList } from './StackList';
import { useFolderShades } from './useFolderShades';
import { useOpenList } from './useOpenList';

/** A folder with its tools. */
export function Folder() {
  const { externalChatId, listId } = useRoute<RouteProp<Routes, 'Folder'>>().params ?? {};
  // The names that items had before are read anew at each visit. The rest is known, so nothing waits for them.
  useDiscussionByExternalChatId({ fetchType: 'autocomplete', fetchPolicy: 'cache-and-network' });
  const { isWanted } = useEducationPlaylist();
  useScreenHeader(<FolderHeader />);
  useOpenList(externalChatId, listId);
  return (
    <Box flex={1} backgroundColor="white">
      <StackList
        externalChatId={externalChatId}
        showEducationTile={isWanted}
        ListHeaderComponent={FolderTop}
      />
      <NewToolFooter />
      <AddModal variant="folder" />
    </Box>
  );
}

function FolderTop() {
  const { discussion } = useDiscussionByExternalChatId();
  const { base } = useFolderShades();
  return (
    <Box marginBottom="m">
      <FolderCoverPhotoHeader coverPhoto={discussion?.coverPhoto} backgroundColor={base} />
      <FolderDetails />
      <FolderActionsRow />
    </Box>
  );
}
