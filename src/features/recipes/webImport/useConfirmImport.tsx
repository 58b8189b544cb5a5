import { wait } from '@/core/timing/wait';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useBottomSheet } from '@/design/sheets/useBottomSheet';

const CLOSING_MS = 350;

/** The sheet that is up while a recipe is imported. */
export function useConfirmImport() {
  const [Sheet, open, close] = useBottomSheet('modal');
  const sheet = (
    <Sheet snapPoints={['40%']} showBackdrop preventCloseOnTapOutside>
      <Box variant="centered" padding="xl" rowGap="m">
        <Text role="status">Importing recipe...</Text>
        <ActivityIndicator noFill />
      </Box>
    </Sheet>
  );
  const closeSheet = () => {
    close();
    return wait(CLOSING_MS);
  };
  return [sheet, open, closeSheet] as const;
}
