import { DashboardHeader } from '@/features/settings/drawer/DashboardHeader';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { useSurface } from '@/shared/components/layout/useSurface';
import { FoldersLandscape } from './FoldersLandscape';
import { View } from './View';

export function Folders() {
  useScreenHeader(<DashboardHeader tab="Folders" />);
  const { Surface } = useSurface();
  return Surface.name === 'tabletLandscape' ? <FoldersLandscape /> : <View />;
}
