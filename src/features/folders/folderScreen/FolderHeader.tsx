import { IconButton } from '@/design/headers/IconButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TitleText } from '@/design/headers/TitleText';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { OptionsButton } from './OptionsButton';
import { useFolderShades } from './useFolderShades';
import { useOpenFolderSettings } from './useOpenFolderSettings';

export function FolderHeader() {
  const { discussion } = useDiscussionByExternalChatId();
  const { highlight } = useFolderShades();
  return (
    <ScreenHeader
      variant="centeredTitle"
      titleWidthRatio={3}
      LeftAlignedComponent={
        <IconButton icon="ChevronLeft" size={18} color={highlight} accessibilityLabel="Back" useGoBack />
      }
      TitleComponent={<TitleText title={discussion?.name} onPress={useOpenFolderSettings()} />}
      RightAlignedComponent={OptionsButton}
    />
  );
}
