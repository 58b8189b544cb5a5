import { FlatList } from 'react-native';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { WeatherForecast } from '../forecastRecords';
import { WeatherIcon } from '../WeatherIcon';

export interface ForecastRowData extends WeatherForecast {
  key: string;
  row: { title: string; content: string };
}

export const ForecastList = ({ rows }: { rows: readonly ForecastRowData[] }) => (
  <FlatList
    role="list"
    data={rows}
    keyExtractor={({ key }) => key}
    showsVerticalScrollIndicator={false}
    renderItem={({ item }) => <ForecastRow data={item} />}
  />
);

function ForecastRow({ data: { row, temp, feelsLike, pop, icon } }: { data: ForecastRowData }) {
  return (
    <Box variant="basicRow" justifyContent="space-between" paddingVertical="xs" role="listitem">
      <ForecastCell title={row.title} flex={1} marginLeft="xs">
        <Value text={row.content} />
      </ForecastCell>
      <ForecastCell title="Temp" flex={1}>
        <Degrees value={temp} />
      </ForecastCell>
      <ForecastCell title="Feels Like" flex={1}>
        <Degrees value={feelsLike} />
      </ForecastCell>
      <ForecastCell title="POP" flex={1} marginLeft="xs">
        <Value text={`${pop}%`} />
      </ForecastCell>
      <ForecastCell title="">
        <WeatherIcon name={icon} size="s" />
      </ForecastCell>
    </Box>
  );
}

function ForecastCell({ title, children, ...box }: BoxProps & { title: string }) {
  return (
    <Box {...box}>
      {title ? (
        <Text variant="metadata-s" color="white">
          {title}
        </Text>
      ) : null}
      {children}
    </Box>
  );
}

const Value = ({ text }: { text: string }) => (
  <Text fontWeight="bold" color="white">
    {text}
  </Text>
);

const Degrees = ({ value }: { value: number }) => (
  <Box variant="basicRowTopAligned">
    <Value text={String(value)} />
    <Text variant="metadata-s" color="white">
      º
    </Text>
  </Box>
);
