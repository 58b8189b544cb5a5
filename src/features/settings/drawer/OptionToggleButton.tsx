import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { Box } from '@/design/primitives/Box';
import { SettingButton, type SettingButtonProps } from './SettingButton';

interface OptionToggleButtonProps extends Pick<SettingButtonProps, 'label' | 'LeftAlignedComponent'> {
  selected: boolean;
  onPress: () => void;
}

const unreachable = { tabIndex: -1 } as const;

/** A setting that is on or off. The whole row is the switch. */
export const OptionToggleButton = ({ selected, ...props }: OptionToggleButtonProps) => (
  <SettingButton
    {...props}
    paddingVertical="xs"
    accessibilityRole="switch"
    aria-checked={selected}
    DescriptionComponent={
      <Box pointerEvents="none" aria-hidden>
        <OnOffSwitch value={selected} {...unreachable} />
      </Box>
    }
  />
);
