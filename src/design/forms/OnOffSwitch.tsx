import { Switch, type SwitchProps } from 'react-native';
import { palette } from '../theme/palette';

const trackColor = { true: palette.ctaPrimaryButton, false: palette.greyLight };
const browserOnly = { activeThumbColor: palette.white };

/** The switch of the platform in the app's colours. */
export function OnOffSwitch(props: SwitchProps) {
  return <Switch trackColor={trackColor} thumbColor={palette.white} {...browserOnly} {...props} />;
}
