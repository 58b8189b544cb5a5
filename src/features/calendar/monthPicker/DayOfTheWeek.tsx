import { format } from 'date-fns';
import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { chosenState } from '@/platform/focus/chosenState';

interface DayOfTheWeekProps {
  date: Date;
  isToday: boolean;
  selected: boolean;
  /** The day belongs to the month before or after. */
  subdued: boolean;
  setSelectedDay: (date: Date, pressed: boolean) => void;
}

const looks = {
  selected: { fill: 'ctaPrimaryText', outline: 'ctaPrimaryText', ink: 'white' },
  today: { fill: 'none', outline: 'ctaPrimaryText', ink: 'ctaPrimaryButton' },
  subdued: { fill: 'none', outline: 'none', ink: 'grey' },
  other: { fill: 'none', outline: 'none', ink: 'softBlack' },
} as const;

export function DayOfTheWeek({ date, isToday, selected, subdued, setSelectedDay }: DayOfTheWeekProps) {
  const state = selected ? 'selected' : isToday ? 'today' : subdued ? 'subdued' : 'other';
  const { fill, outline, ink } = looks[state];
  return (
    <Button
      accessibilityLabel={format(date, dateDisplayFormat.full)}
      {...chosenState(selected)}
      disableFeedback
      paddingVertical="xs"
      onPress={() => setSelectedDay(date, true)}
    >
      <Shape
        variant="circle"
        size={CALENDAR_DAY_SIZE}
        backgroundColor={fill}
        borderColor={outline}
        borderWidth={1}
      >
        <Text variant="microtext" fontWeight="medium" color={ink}>
          {format(date, dateDisplayFormat.dayNumber)}
        </Text>
      </Shape>
    </Button>
  );
}
