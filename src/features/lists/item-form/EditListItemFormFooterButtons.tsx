import { useDestroyTaskMutation } from '@/graphql/operations.generated';
import { TextButton } from '@/shared/components/buttons/TextButton';
import { useGoBack } from '@/shared/components/headers/useGoBack';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { Box } from '@/shared/components/primitives/Box';
import { useNotSavedNotice } from '@/shared/components/toasts/useNotSavedNotice';

interface FooterButtonsProps {
  id: string;
  isTask?: boolean | undefined;
  showDeleteButton?: boolean | undefined;
  /** Runs instead of deleting the item. */
  handleOnPressDeleteOverride?: (() => void) | undefined;
}

export function EditListItemFormFooterButtons({
  id,
  isTask = false,
  showDeleteButton = true,
  handleOnPressDeleteOverride,
}: FooterButtonsProps) {
  const [destroyTask, { loading }] = useDestroyTaskMutation();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const { bottom } = usePlatformInsets();
  if (!showDeleteButton) return null;

  const destroy = async () => {
    try {
      await destroyTask({ variables: { input: { taskId: id } } });
      goBack();
    } catch {
      sayNotSaved();
    }
  };
  return (
    <SurfaceAwareContainer>
      <Box alignItems="flex-start" paddingTop="m" style={{ paddingBottom: bottom }}>
        <TextButton
          label={isTask ? 'Delete task' : 'Delete item'}
          color="red"
          disabled={loading}
          onPress={handleOnPressDeleteOverride ?? destroy}
        />
      </Box>
    </SurfaceAwareContainer>
  );
}
