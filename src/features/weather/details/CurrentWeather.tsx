import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import type { WeatherForecast } from '../forecastRecords';
import { calculateDescriptionTextWidth } from '../weatherIconSizes';

interface CurrentWeatherProps {
  forecast: WeatherForecast;
  location: WeatherLocation | undefined;
  widgetId: string | undefined;
}

const white = { color: 'white', fontWeight: 'medium' } as const;

export function CurrentWeather({ forecast, location, widgetId }: CurrentWeatherProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = spacing[useSurfaceAwareGutters()];
  const isLow = useIsLowWindow();
  const besideIcon = !isLow && { maxWidth: calculateDescriptionTextWidth('l', 2 * gutter) };
  const { temp, feelsLike, description } = forecast;
  return (
    <Box>
      <Box
        variant="basicRow"
        flexWrap="wrap"
        columnGap="s"
        marginTop={isLow ? 'none' : 'l'}
        style={besideIcon}
      >
        <Box variant="basicRowTopAligned">
          <Text variant="weather-details-highlight" {...white}>
            {temp}
          </Text>
          <Text variant="display-xxxl" marginTop="negative-xxs" {...white}>
            º
          </Text>
        </Box>
        <Box>
          <Text variant="display-m" {...white}>
            Feels like
          </Text>
          <Box variant="basicRowTopAligned">
            <Text variant="display-m" {...white}>
              {feelsLike}
            </Text>
            <Text variant="display-s" {...white}>
              º
            </Text>
          </Box>
        </Box>
      </Box>
      <Text variant="metadata-m" style={besideIcon} {...white}>
        {description.charAt(0).toUpperCase() + description.slice(1)}
      </Text>
      <Button
        alignSelf="flex-start"
        alignItems="flex-start"
        paddingVertical="xs"
        maxWidth="100%"
        width={calculateDescriptionTextWidth('l')}
        accessibilityLabel={`${location?.name}, change the place`}
        onPress={() => navigation.navigate('WeatherLocationPicker', { widgetId })}
      >
        <Box variant="basicRow" columnGap="xs">
          <Text variant="metadata-m" flexShrink={1} underline {...white}>
            {location?.name}
          </Text>
          <Icon name="Pencil" size={14} color="white" />
        </Box>
      </Button>
    </Box>
  );
}
