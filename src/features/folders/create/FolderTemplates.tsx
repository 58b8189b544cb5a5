import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/app/navigation/routes';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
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
