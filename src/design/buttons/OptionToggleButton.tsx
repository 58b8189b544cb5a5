import { SwitchPicture } from '@/design/forms/SwitchPicture';
import { SettingButton, type SettingButtonProps } from './SettingButton';

interface OptionToggleButtonProps
  extends Pick<SettingButtonProps, 'label' | 'labelColor' | 'LeftAlignedComponent'> {
  selected: boolean;
  onPress: () => void;
}

/** A setting that is on or off. The whole row is the switch. */
export const OptionToggleButton = ({ selected, ...props }: OptionToggleButtonProps) => (
  <SettingButton
    {...props}
    paddingVertical="xs"
    accessibilityRole="switch"
    aria-checked={selected}
    DescriptionComponent={<SwitchPicture isOn={selected} />}
  />
);
