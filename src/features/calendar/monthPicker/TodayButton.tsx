import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { useToday } from '@/core/state/useToday';
import { TextButton } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';

interface TodayButtonProps {
  showTodayButton: boolean;
  onPressToday: () => void;
}

export function TodayButton({ showTodayButton, onPressToday }: TodayButtonProps) {
  const today = startOfLocalDay(useToday());
  return (
    <Box backgroundColor="white" paddingTop={showTodayButton ? 's' : 'none'} paddingBottom="s">
      {showTodayButton ? (
        <TextButton
          label={`Return to ${format(today, dateDisplayFormat.fullMonthAndDay)}`}
          labelVariant="subtext"
          onPress={onPressToday}
        />
      ) : null}
    </Box>
  );
}
