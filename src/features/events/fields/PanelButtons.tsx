import { TextButton } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';

interface PanelButtonsProps {
  closeLabel: string;
  onClose: () => void;
  onRemove?: (() => void) | undefined;
}

/** Ends a panel that has unfolded in a form. */
export const PanelButtons = ({ closeLabel, onClose, onRemove }: PanelButtonsProps) => (
  <Box variant="basicRow" justifyContent="space-between" paddingTop="s">
    <Box>
      {onRemove && (
        <TextButton
          label="Remove"
          labelVariant="button-s"
          color="greyDarkest"
          hitSlop={16}
          onPress={onRemove}
        />
      )}
    </Box>
    <TextButton label={closeLabel} labelVariant="button-s" color="blue" hitSlop={16} onPress={onClose} />
  </Box>
);
