import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { FolderTemplatesList } from '../templates/FolderTemplatesList';

export function FolderTemplates() {
  const { params } = useRoute<RouteProp<Routes, 'FolderTemplates'>>();
  useScreenHeader(
    <ScreenHeader
      variant={params?.headerVariant}
      titleWidthRatio={2}
      LeftAlignedComponent={<TextButton label="Back" useGoBack />}
      TitleComponent={<TitleText title="Templates" />}
    />,
  );
  return <FolderTemplatesList />;
}
