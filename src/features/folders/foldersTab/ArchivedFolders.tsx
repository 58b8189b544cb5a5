import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { useSurface } from '@/shared/components/layout/useSurface';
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
