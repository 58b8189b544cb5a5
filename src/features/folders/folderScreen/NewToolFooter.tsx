import { useReactiveVar } from '@apollo/client/react';
import { reactiveAddingTool, reactiveAddModalOpen } from '@/core/state/reactiveVariables';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { calculateTextColorFromBaseHexColor } from '@/design/theme/colorMaths';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useFolderShades } from './useFolderShades';

/** Opens the sheet with the tools that can be added to the folder on screen. */
export function NewToolFooter() {
  const { discussion } = useDiscussionByExternalChatId();
  const { highlight } = useFolderShades();
  const { bottom } = usePlatformInsets();
  const gutter = useSurfaceAwareGutters();
  const isAdding = useReactiveVar(reactiveAddingTool);
  if (!discussion) return null;
  return (
    <ScreenFooter paddingHorizontal={gutter} style={{ paddingBottom: bottom }}>
      <ActionButton
        variant="primaryAction"
        label="+ Add tool"
        marginTop="m"
        backgroundColor={highlight}
        labelColor={calculateTextColorFromBaseHexColor(highlight)}
        disabled={isAdding}
        onPress={() => reactiveAddModalOpen(true)}
      />
    </ScreenFooter>
  );
}
