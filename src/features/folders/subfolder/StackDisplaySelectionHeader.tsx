import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';

interface StackDisplaySelectionHeaderProps {
  selectAllLabel: string;
  onSelectAll: () => void;
  onCancel: () => void;
}

export function StackDisplaySelectionHeader({
  selectAllLabel,
  onSelectAll,
  onCancel,
}: StackDisplaySelectionHeaderProps) {
  return (
    <ScreenHeader
      LeftAlignedComponent={<TextButton label="Cancel" onPress={onCancel} />}
      RightAlignedComponent={<TextButton label={selectAllLabel} onPress={onSelectAll} />}
    />
  );
}
