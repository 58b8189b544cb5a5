import { saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { TextButton } from '@/design/buttons/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { ListTitle } from '@/design/text/ListTitle';
import { FamilyName } from '@/media/familyName/FamilyName';
import { PinnedTools } from '../starred/PinnedTools';
import { getToolShortcutLabel } from '../viewLabels';
import type { FolderGridProps } from './folderGridProps';

/** Above the folders: whose they are, and in the view of everything also some tools. */
export function ListHeader(grid: FolderGridProps) {
  const { findTabView } = useReactiveSettings('dashboard');
  return (
    <>
      <SurfaceAwareContainer>
        <FamilyName subtitle={findTabView === 'folders' ? 'Folders' : 'All'} />
      </SurfaceAwareContainer>
      {findTabView === 'overview' && (
        <>
          <ToolShortcuts {...grid} />
          <ListTitle title="Folders" />
        </>
      )}
    </>
  );
}

function ToolShortcuts(grid: FolderGridProps) {
  const { findTabToolShortcut } = useReactiveSettings('dashboard');
  const defaultLists = useReactiveSettings('defaultLists');
  const primaryIds = Object.values(defaultLists).flatMap((list) => list?.listId || []);
  const showAllTools = () => saveSettingsFields('dashboard', { findTabView: 'tools' });
  return (
    <>
      <PinnedTools
        {...grid}
        listType={findTabToolShortcut === 'starred' ? 'favorites' : 'tools'}
        listIds={findTabToolShortcut === 'primary' ? primaryIds : undefined}
        toolPreviewVariant="condensed-with-emoji"
        ListTitleComponent={<ListTitle title={`${getToolShortcutLabel(findTabToolShortcut)} tools`} />}
      />
      <SurfaceAwareContainer>
        <Box alignSelf="flex-start" marginBottom="s">
          <TextButton label="View all tools" onPress={() => void showAllTools()} />
        </Box>
      </SurfaceAwareContainer>
    </>
  );
}
