import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { DashboardHeader } from '@/features/settings/drawer/DashboardHeader';
import { FamilyName } from '@/media/familyName/FamilyName';
import { AllTodosList } from './AllTodosList';
import { AvatarStrip } from './AvatarStrip';
import { SortingStrip } from './SortingStrip';

/** The to-dos of all folders: what is due, for whom, and what is late. */
export function Todos() {
  useScreenHeader(<DashboardHeader tab="Todos" />);
  return (
    <Box flex={1} backgroundColor="white">
      <SurfaceAwareContainer>
        <FamilyName subtitle="To-do lists" />
      </SurfaceAwareContainer>
      <AvatarStrip />
      <SortingStrip />
      <AllTodosList />
    </Box>
  );
}
