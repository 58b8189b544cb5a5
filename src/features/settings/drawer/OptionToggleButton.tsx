import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { Box } from '@/design/primitives/Box';
import { SettingButton } from './SettingButton';

interface OptionToggleButtonProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

const unreachable = { tabIndex: -1 } as const;

/** A setting that is on or off. The whole row is the switch. */
export const OptionToggleButton = ({ label, selected, onPress }: OptionToggleButtonProps) => (
  <SettingButton
    label={label}
    paddingVertical="xs"
    accessibilityRole="switch"
    aria-checked={selected}
    onPress={onPress}
    DescriptionComponent={
      <Box pointerEvents="none" aria-hidden>
        <OnOffSwitch value={selected} {...unreachable} />
      </Box>
    }
  />
);
