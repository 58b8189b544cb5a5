import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { Box } from '@/design/primitives/Box';
import { FamilyName } from '@/media/familyName/FamilyName';
import { AllTodosList } from './AllTodosList';
import { AvatarStrip } from './AvatarStrip';
import { SortingStrip } from './SortingStrip';

/** The to-dos of all folders: what is due, for whom, and what is late. */
export function Todos() {
  // The filters scroll along.
  const isLow = useIsLowWindow();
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
