import { memo } from 'react';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { WeatherPreview } from '@/features/tools/toolRecord';
import { forecast } from '@/features/weather/forecast';
import { useSaveWeatherMetadata } from '@/features/weather/useSaveWeatherMetadata';
import { useWeather } from '@/features/weather/useWeather';
import { WeatherIcon } from '@/features/weather/WeatherIcon';
import { PreviewContainer } from './PreviewContainer';
import { PreviewRow } from './PreviewRow';

function useUpdateWeatherForecast({ id }: WeatherPreview) {
  const { widgets } = useReactiveSettings('weather');
  const location = widgets[id];
  return useWeather({
    topic: location?.placeId,
    ask: () => forecast({ viewDate: new Date(), location, cacheId: `${id}|preview` }),
    refreshesOnReturn: false,
  });
}

interface WeatherForecastPreviewComponentProps {
  tool: WeatherPreview;
  shades: ColorShades;
}

export const WeatherForecastPreviewComponent = memo(function WeatherForecastPreviewComponent({
  tool,
  shades,
}: WeatherForecastPreviewComponentProps) {
  useSaveWeatherMetadata(tool);
  const weather = useUpdateWeatherForecast(tool);
  if (!weather) return null;
  const [, , , mid, text] = shades;
  const { icon, temp, description, maxTemp, minTemp } = weather;
  const title = (
    <Box variant="basicRow" columnGap="xxs">
      <WeatherIcon name={icon} size="xs" />
      <Text variant="microtext" fontWeight="bold" hexColor={text}>{`${temp}º`}</Text>
    </Box>
  );
  return (
    <PreviewContainer TitleComponent={title} shades={shades}>
      {[description, `H: ${maxTemp}º, L: ${minTemp}º`].map((line, index) => (
        <PreviewRow key={line} shades={shades} hasDivider={index === 0}>
          <Text variant="microtext" fontWeight="medium" hexColor={mid}>
            {line}
          </Text>
        </PreviewRow>
      ))}
    </PreviewContainer>
  );
});
