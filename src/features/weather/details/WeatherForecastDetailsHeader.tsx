import { type RouteProp, useRoute } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { IconButton } from '@/design/headers/IconButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { Box } from '@/design/primitives/Box';
import { WeatherIcon } from '../WeatherIcon';
import { calculateWeatherIconPosition, WeatherIconSizes } from '../weatherIconSizes';
import { TemperatureUnitSwitch } from './TemperatureUnitSwitch';

interface WeatherForecastDetailsHeaderProps {
  weatherIcon?: string | undefined;
  onPressDelete?: (() => void) | undefined;
}

export function WeatherForecastDetailsHeader({
  weatherIcon,
  onPressDelete,
}: WeatherForecastDetailsHeaderProps) {
  const { widgetId, location } = useRoute<RouteProp<Routes, 'WeatherForecastDetails'>>().params;
  const { calendarLocation } = useReactiveSettings('weather');
  const { top } = useSafeAreaInsets();
  if (!location && !calendarLocation) return null;
  const inset = top + NAVIGATION_HEADER_HEIGHT + WeatherIconSizes.l.picture / 2;
  return (
    <Box backgroundColor="skyBlue">
      {weatherIcon && (
        <Box
          position="absolute"
          pointerEvents="none"
          {...calculateWeatherIconPosition({ iconKey: 'l', inset })}
        >
          <WeatherIcon name={weatherIcon} size="l" variant="with-flair" />
        </Box>
      )}
      <ScreenHeader
        variant={widgetId ? 'centeredTitle' : 'modalCenteredTitle'}
        backgroundOpacity={0}
        LeftAlignedComponent={<TextButton label={widgetId ? 'Back' : 'Dismiss'} color="white" useGoBack />}
        RightAlignedComponent={
          <Box variant="basicRow" columnGap="xs">
            <TemperatureUnitSwitch />
            {onPressDelete && (
              <IconButton
                icon="TrashBin"
                accessibilityLabel="Delete"
                backgroundColor="white"
                opacity={1}
                onPress={onPressDelete}
              />
            )}
          </Box>
        }
      />
    </Box>
  );
}
