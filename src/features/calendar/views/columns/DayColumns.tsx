import type { ReactNode } from 'react';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { steadyOffset } from '@/platform/views/steadyOffset';
import { DAY_VIEW_TIME_MARKER_WIDTH } from '../../dayGrid/gridSizes';
import { HoursScroll, useHoursScroll } from '../../dayGrid/InSight';
import { TimeMarkersHeader } from '../../dayGrid/TimeMarkersHeader';
import { aboveFooter } from '../../footerSizes';
import { ColumnsOffset } from './StayInSight';
import { useLevelScrolls } from './useLevelScrolls';
import { topOfHour, useOpeningScroll } from './useOpeningScroll';

export interface DayColumnParts {
  key: string;
  head: ReactNode;
  body: ReactNode;
}

interface DayColumnsProps {
  columns: readonly DayColumnParts[];
  columnWidth: number;
  /** Which column is brought into sight when the view opens. */
  openingColumn?: number | undefined;
  /** Above all columns. */
  top?: ReactNode;
  weatherForecastDate?: Date | undefined;
}

/** Columns beside the hours of a day. Their heads stay in sight, above their columns also when these scroll sideways. */
export function DayColumns({
  columns,
  columnWidth,
  openingColumn,
  top,
  weatherForecastDate,
}: DayColumnsProps) {
  const { rows, hours } = useHoursScroll(topOfHour(new Date()));
  const { heads, bodies, offset, isMoved, onHeadsScroll, onBodiesScroll } = useLevelScrolls();
  const { onMove } = useOpeningScroll((animated) => {
    rows.current?.scrollTo({ y: topOfHour(new Date()), animated });
    if (openingColumn !== undefined && !isMoved())
      bodies.current?.scrollTo({ x: Math.max(openingColumn, 0) * columnWidth, animated });
  });
  return (
    <ScrollView
      ref={rows}
      style={steadyOffset}
      stickyHeaderIndices={[0]}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={aboveFooter}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset } }) => onMove(contentOffset.y)}
    >
      <BoxShadow innerOffset={[0, 1]} outerOffset={[0, 3]} distance={3}>
        <Box backgroundColor="white">
          {top}
          <Box flexDirection="row">
            <Box width={DAY_VIEW_TIME_MARKER_WIDTH} />
            <ScrollView
              ref={heads}
              horizontal
              scrollEnabled={false}
              showsHorizontalScrollIndicator={false}
              scrollEventThrottle={16}
              onScroll={onHeadsScroll}
            >
              <ColumnsOffset value={offset}>
                {columns.map(({ key, head }, index) => (
                  // What is wider than its column lies over the next ones.
                  <Box key={key} width={columnWidth} zIndex={columns.length - index}>
                    {head}
                  </Box>
                ))}
              </ColumnsOffset>
            </ScrollView>
          </Box>
        </Box>
      </BoxShadow>
      <Box flexDirection="row" paddingTop="xs">
        <TimeMarkersHeader weatherForecastDate={weatherForecastDate} />
        <ScrollView
          ref={bodies}
          horizontal
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onBodiesScroll}
        >
          <HoursScroll value={hours}>
            {columns.map(({ key, body }) => (
              <Box key={key}>{body}</Box>
            ))}
          </HoursScroll>
        </ScrollView>
      </Box>
    </ScrollView>
  );
}
