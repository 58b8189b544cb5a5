import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import type { Settings } from '@/core/state/settingsDefaults';
import { CustomSwitch } from '@/design/forms/CustomSwitch';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

type Unit = Settings['weather']['temperatureUnit'];

const TemperatureUnitLabel = ({ label }: { label: Unit }) => (
  <Box variant="basicRowTopAligned">
    <Text variant="metadata-s">º</Text>
    <Text variant="metadata-m">{label}</Text>
  </Box>
);

function choose(temperatureUnit: Unit): void {
  if (getSettingsValue('weather').temperatureUnit !== temperatureUnit)
    saveSettingsFields('weather', { temperatureUnit });
}

/** Celsius or Fahrenheit, for the whole app. */
export function TemperatureUnitSwitch() {
  const { temperatureUnit } = getSettingsValue('weather');
  const option = (id: Unit) => ({
    id,
    label: <TemperatureUnitLabel label={id} />,
    selected: temperatureUnit === id,
    onSelect: () => choose(id),
  });
  return (
    <CustomSwitch
      enableToggle
      width={80}
      height={40}
      backgroundColor="skyBlueDarker"
      foreGroundColor="white"
      options={[option('C'), option('F')]}
    />
  );
}
