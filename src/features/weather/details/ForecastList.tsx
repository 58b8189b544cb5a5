import { FontScale } from '@/core/config/constants';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { textScale } from '@/platform/texts/textScale';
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
    <Box
      variant="basicRow"
      flexWrap="wrap"
      justifyContent="space-between"
      paddingVertical="xs"
      role="listitem"
    >
      <ForecastCell title={row.title} least={52} marginLeft="xs">
        <Value text={row.content} />
      </ForecastCell>
      <ForecastCell title="Temp" least={32}>
        <Degrees value={temp} />
      </ForecastCell>
      <ForecastCell title="Feels Like" least={55}>
        <Degrees value={feelsLike} />
      </ForecastCell>
      <ForecastCell title="POP" least={34} marginLeft="xs">
        <Value text={`${pop}%`} />
      </ForecastCell>
      <ForecastCell title="">
        <WeatherIcon name={icon} size="s" />
      </ForecastCell>
    </Box>
  );
}

interface ForecastCellProps extends BoxProps {
  title: string;
  /** The room that its text needs; what is left over is shared. */
  least?: number;
}

function ForecastCell({ title, least, children, ...box }: ForecastCellProps) {
  const size = least && { flexGrow: 1, flexBasis: least * textScale(FontScale.Point5) };
  return (
    <Box {...size} {...box}>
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
