import { deleteHere } from '@/core/data/deleteHere';
import { TextButton } from '@/design/buttons/TextButton';
import { useGoBack } from '@/design/headers/useGoBack';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroyTaskMutation } from '@/graphql/operations.generated';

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
      await deleteHere(id, () => destroyTask({ variables: { input: { taskId: id } } }));
      goBack();
    } catch (error) {
      sayNotSaved(error);
    }
  };
  return (
    <ScreenFooter style={{ paddingBottom: bottom }}>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" alignItems="flex-start" paddingTop="m">
        <TextButton
          label={isTask ? 'Delete task' : 'Delete item'}
          color="red"
          disabled={loading}
          onPress={handleOnPressDeleteOverride ?? destroy}
        />
      </SurfaceAwareContainer>
    </ScreenFooter>
  );
}
