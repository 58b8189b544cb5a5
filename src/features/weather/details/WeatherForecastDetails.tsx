import { skipToken } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { CustomSwitch } from '@/design/forms/CustomSwitch';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useIsLowWindow, useIsSideways } from '@/design/layout/useIsLowWindow';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useWidgetQuery } from '@/graphql/operations.generated';
import { forecast } from '../forecast';
import { DEFAULT_WEATHER_FORECAST } from '../forecastRecords';
import { useSaveWeatherMetadata } from '../useSaveWeatherMetadata';
import { useWeather } from '../useWeather';
import { CurrentWeather } from './CurrentWeather';
import { DailyForecast, HourlyForecast } from './forecasts';
import { useConfirmDeleteWidget } from './useConfirmDeleteWidget';
import { WeatherForecastDetailsHeader } from './WeatherForecastDetailsHeader';

/** The weather of a weather tool or, without one, of the calendar's place. */
export function WeatherForecastDetails() {
  const { widgetId, location } = useRoute<RouteProp<Routes, 'WeatherForecastDetails'>>().params;
  const { widgets, calendarLocation } = useReactiveSettings('weather');
  const place = (widgetId ? widgets[widgetId] : calendarLocation) ?? location;
  const { data, error } = useWidgetQuery(widgetId ? { variables: { id: widgetId } } : skipToken);
  useSaveWeatherMetadata({ id: widgetId, preview: data?.widget?.metadata });
  useCloseWhenGone(error);
  const [isDaily, setIsDaily] = useState(false);
  const [confirmDeleteWidget] = useConfirmDeleteWidget({ widgetType: 'WeatherForecast', widgetId });
  const current = useWeather({
    topic: place?.placeId,
    ask: (bypassCache) =>
      forecast({
        viewDate: new Date(),
        location: place,
        cacheId: `${widgetId ?? ''}|details`,
        bypassCache,
      }),
  });
  const isLow = useIsLowWindow();
  const isSideways = useIsSideways();
  useScreenHeader(
    <WeatherForecastDetailsHeader
      weatherIcon={isLow ? undefined : current?.icon}
      onPressDelete={widgetId ? confirmDeleteWidget : undefined}
    />,
  );
  const { bottom } = usePlatformInsets();
  const Forecast = isDaily ? DailyForecast : HourlyForecast;
  return (
    <Box flex={1} backgroundColor="skyBlue" style={{ paddingBottom: bottom }}>
      <Box
        flex={1}
        flexDirection={isSideways ? 'row' : 'column'}
        columnGap="l"
        marginHorizontal={useSurfaceAwareGutters()}
      >
        <Box maxWidth={isSideways ? '40%' : undefined}>
          <CurrentWeather
            forecast={current ?? DEFAULT_WEATHER_FORECAST}
            location={place}
            widgetId={widgetId}
          />
        </Box>
        <Box
          flex={1}
          marginTop={isLow ? 's' : 'l'}
          marginBottom="m"
          padding="m"
          rowGap="xs"
          borderRadius="card"
          backgroundColor="skyBlueDark"
        >
          <ViewToggle isDaily={isDaily} onChange={setIsDaily} />
          <Forecast widgetId={widgetId} location={place} />
        </Box>
      </Box>
    </Box>
  );
}

interface ViewToggleProps {
  isDaily: boolean;
  onChange: (isDaily: boolean) => void;
}

const ViewToggle = ({ isDaily, onChange }: ViewToggleProps) => (
  <CustomSwitch
    enableToggle
    width="100%"
    height={44}
    backgroundColor="skyBlueDarker"
    foreGroundColor="white"
    options={[
      {
        id: 'hourly-forecast',
        label: <Text variant="metadata-m">48 Hours</Text>,
        selected: !isDaily,
        onSelect: () => onChange(false),
      },
      {
        id: 'daily-forecast',
        label: <Text variant="metadata-m">14 Days</Text>,
        selected: isDaily,
        onSelect: () => onChange(true),
      },
    ]}
  />
);
