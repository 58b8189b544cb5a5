import { reactiveAddModalOpen } from '@/app/state/reactiveVariables';
import { ActionButton } from '@/shared/components/buttons/ActionButton';
import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { calculateTextColorFromBaseHexColor } from '@/shared/components/theme/colorMaths';

export function NewToolButton({ backgroundColor }: { backgroundColor: string }) {
  return (
    <ActionButton
      variant="primaryAction"
      label="+ Add tool"
      marginTop="m"
      marginHorizontal={useSurfaceAwareGutters()}
      backgroundColor={backgroundColor}
      labelColor={calculateTextColorFromBaseHexColor(backgroundColor)}
      onPress={() => reactiveAddModalOpen(true)}
    />
  );
}
