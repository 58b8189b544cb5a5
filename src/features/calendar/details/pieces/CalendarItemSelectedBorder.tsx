import { Box } from '@/design/primitives/Box';
import type { RadiusName } from '@/design/theme/styleInputs';
import { useCalendarDetails } from '../useCalendarDetails';

interface CalendarItemSelectedBorderProps {
  item: { id: string } | undefined;
  borderRadius?: RadiusName;
}

/** Frames what the details sheet shows. Only the frames are drawn anew when something else is tapped. */
export function CalendarItemSelectedBorder({
  item,
  borderRadius = 'calendarEvent',
}: CalendarItemSelectedBorderProps) {
  const { itemIsSelected } = useCalendarDetails();
  if (!itemIsSelected(item)) return null;
  return (
    <Box
      position="absolute"
      top={0}
      right={0}
      bottom={0}
      left={0}
      borderWidth={2}
      borderColor="ctaPrimaryText"
      borderRadius={borderRadius}
      style={{ pointerEvents: 'none' }}
    />
  );
}
