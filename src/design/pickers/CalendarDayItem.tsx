import { format } from 'date-fns';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { emitEvent } from '@/core/state/eventBus';
import { chosenState } from '@/platform/focus/chosenState';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Shape } from '../primitives/Shape';
import { Text } from '../primitives/Text';
import { palette } from '../theme/palette';
import type { CalendarDayLook } from './calendarDays';

export const DAY_PRESS_EVENT = 'handleDateRangePickerDayPress';
/** Just below the number. */
const DOT_BOTTOM = 3;
const FADE = [palette.whiteDarkest, palette.white] as const;

interface CalendarDayItemProps extends CalendarDayLook {
  day: Date;
  size: number;
}

function DayItem({ day, size, marked, disabled, ...look }: CalendarDayItemProps) {
  const isEdge = look.isStartDate || look.isEndDate;
  const ink = isEdge ? 'white' : 'softBlack';
  return (
    <Box width={size} height={size}>
      <RangeBand {...look} size={size} />
      <Button
        accessibilityLabel={format(day, dateDisplayFormat.full)}
        {...chosenState(isEdge)}
        disabled={disabled}
        disabledOpacity={1}
        paddingVertical="xxs"
        style={StyleSheet.absoluteFill}
        onPress={() => emitEvent(DAY_PRESS_EVENT, day)}
      >
        <Shape
          variant="circle"
          size={CALENDAR_DAY_SIZE}
          backgroundColor={isEdge ? 'ctaPrimaryButton' : 'none'}
        >
          <Text
            variant="submicrotext"
            color={disabled ? 'grey' : ink}
            textDecorationLine={disabled ? 'line-through' : 'none'}
          >
            {day.getDate()}
          </Text>
          {marked ? (
            <Shape variant="circle" size={4} backgroundColor={ink} position="absolute" bottom={DOT_BOTTOM} />
          ) : null}
        </Shape>
      </Button>
    </Box>
  );
}

type RangeBandProps = Omit<CalendarDayLook, 'marked' | 'disabled'> & { size: number };

function RangeBand({ size, isStartDate, isEndDate, ...look }: RangeBandProps) {
  const half = isStartDate || isEndDate;
  return (
    <>
      <Box
        position="absolute"
        height={size}
        width={half ? size / 2 : size}
        left={isStartDate ? size / 2 : 0}
        backgroundColor={look.isInSelectedRange ? 'whiteDarkest' : 'none'}
        borderTopLeftRadius={look.borderLeftRadius}
        borderBottomLeftRadius={look.borderLeftRadius}
        borderTopRightRadius={look.borderRightRadius}
        borderBottomRightRadius={look.borderRightRadius}
      />
      {look.showLinearGradientLeft ? (
        <LinearGradient
          colors={FADE}
          locations={[0, 0.5]}
          start={{ x: 1, y: 0 }}
          end={{ x: 0, y: 0 }}
          style={{ position: 'absolute', width: size, height: size, left: -size }}
        />
      ) : null}
      {look.showLinearGradientRight ? (
        <LinearGradient
          colors={FADE}
          locations={[0, 0.5]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ position: 'absolute', width: size, height: size, left: size }}
        />
      ) : null}
    </>
  );
}

/** Its key names the day, which therefore never changes. */
export const CalendarDayItem = memo(DayItem, ({ day: _, ...last }, { day: __, ...next }) =>
  Object.entries(next).every(([name, value]) => last[name as keyof typeof last] === value),
);
