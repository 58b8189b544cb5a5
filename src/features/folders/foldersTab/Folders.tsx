import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { useSurface } from '@/shared/components/layout/useSurface';
import { FoldersHeader } from './FoldersHeader';
import { FoldersLandscape } from './FoldersLandscape';
import { View } from './View';

export function Folders() {
  useScreenHeader(<FoldersHeader />);
  const { Surface } = useSurface();
  return Surface.name === 'tabletLandscape' ? <FoldersLandscape /> : <View />;
}
