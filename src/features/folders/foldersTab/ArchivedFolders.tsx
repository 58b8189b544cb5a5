import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useSurface } from '@/design/layout/useSurface';
import { ArchivedFoldersList } from './ArchivedFoldersList';

export function ArchivedFolders() {
  useScreenHeader(<ArchivedFoldersHeader />);
  const { Surface } = useSurface();
  const columns = Surface.select({ phone: 2, tabletPortrait: 3, tabletLandscape: 3 });
  return <ArchivedFoldersList numColumnsOverride={columns} />;
}

const ArchivedFoldersHeader = () => (
  <ScreenHeader
    variant="centeredTitle"
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
    TitleComponent={<TitleText title="Archive" />}
  />
);
