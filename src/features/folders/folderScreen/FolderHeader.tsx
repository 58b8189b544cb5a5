import { IconButton } from '@/shared/components/headers/IconButton';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TitleText } from '@/shared/components/headers/TitleText';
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
