import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useSurface } from '@/design/layout/useSurface';
import { DashboardHeader } from '@/features/settings/drawer/DashboardHeader';
import { FoldersLandscape } from './FoldersLandscape';
import { View } from './View';

export function Folders() {
  useScreenHeader(<DashboardHeader tab="Folders" />);
  const { Surface } = useSurface();
  return Surface.name === 'tabletLandscape' ? <FoldersLandscape /> : <View />;
}
