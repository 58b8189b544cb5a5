import { Button } from '@/design/buttons/Button';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { chosenState } from '@/platform/focus/chosenState';
import { useToolbar } from './ToolbarProvider';

interface GenericToolbarButtonProps {
  icon: GlyphName;
  label: string;
  isOn?: boolean;
  onPress: () => void;
}

export const GenericToolbarButton = ({ icon, label, isOn, onPress }: GenericToolbarButtonProps) => (
  <Button accessibilityLabel={label} {...chosenState(isOn)} hitSlop={7} flexShrink={1} onPress={onPress}>
    <Box variant="editorToolbarButton" backgroundColor={isOn ? 'almondLight' : 'white'}>
      <Icon name={icon} size={16} />
    </Box>
  </Button>
);

interface ToolbarButtonProps {
  icon: GlyphName;
  label: string;
  /** Of the format that it switches. */
  name: string;
  valueOn: unknown;
  valueOff: unknown;
}

export function ToolbarButton({ icon, label, name, valueOn, valueOff }: ToolbarButtonProps) {
  const { apply, isSelected } = useToolbar();
  const isOn = isSelected(name, valueOn);
  return (
    <GenericToolbarButton
      icon={icon}
      label={label}
      isOn={isOn}
      onPress={() => apply(name, isOn ? valueOff : valueOn)}
    />
  );
}
