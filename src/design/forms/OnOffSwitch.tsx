import { Switch, type SwitchProps } from 'react-native';
import { TouchRoom } from '@/platform/views/TouchRoom';
import { palette } from '../theme/palette';

const trackColor = { true: palette.ctaPrimaryButton, false: palette.greyLight };
const browserOnly = { activeThumbColor: palette.white };

/** The switch of the platform in the app's colours. */
export const OnOffSwitch = (props: SwitchProps) => (
  <TouchRoom>
    <Switch trackColor={trackColor} thumbColor={palette.white} {...browserOnly} {...props} />
  </TouchRoom>
);
