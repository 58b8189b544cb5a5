import { useWindowDimensions } from 'react-native';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { DashboardHeader } from '@/features/settings/drawer/DashboardHeader';
import { FamilyName } from '@/media/familyName/FamilyName';
import { AllTodosList } from './AllTodosList';
import { AvatarStrip } from './AvatarStrip';
import { SortingStrip } from './SortingStrip';

/** In a lower window the filters would leave no room for the to-dos: they scroll along. */
const LOW_WINDOW = 500;

/** The to-dos of all folders: what is due, for whom, and what is late. */
export function Todos() {
  useScreenHeader(<DashboardHeader tab="Todos" />);
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  return (
    <Box flex={1} backgroundColor="white">
      {!isLow && <Filters />}
      <AllTodosList Filters={isLow ? Filters : undefined} />
    </Box>
  );
}

const Filters = () => (
  <>
    <SurfaceAwareContainer>
      <FamilyName subtitle="To-do lists" />
    </SurfaceAwareContainer>
    <AvatarStrip />
    <SortingStrip />
  </>
);
