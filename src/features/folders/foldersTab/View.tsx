import { useReactiveSettings } from '@/core/state/settings';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { FamilyName } from '@/media/familyName/FamilyName';
import { PinnedTools } from '../starred/PinnedTools';
import { FolderTemplatesList } from '../templates/FolderTemplatesList';
import { ArchivedFoldersList } from './ArchivedFoldersList';
import { FolderList } from './FolderList';
import type { FolderGridProps } from './folderGridProps';

/** What the user has chosen to see in the tab. */
export function View(grid: FolderGridProps) {
  const { findTabView } = useReactiveSettings('dashboard');
  switch (findTabView) {
    case 'archived':
      return (
        <Box flex={1} backgroundColor="white">
          <ArchivedFoldersList {...grid} />
        </Box>
      );
    case 'templates':
      return <FolderTemplatesList {...grid} showFamilyName />;
    case 'tools':
      return (
        <Box flex={1} backgroundColor="white">
          <PinnedTools
            {...grid}
            listType="tools"
            showAll
            ListTitleComponent={
              <SurfaceAwareContainer marginBottom="xs">
                <FamilyName subtitle="Tools" />
              </SurfaceAwareContainer>
            }
          />
        </Box>
      );
    default:
      return <FolderList {...grid} />;
  }
}
