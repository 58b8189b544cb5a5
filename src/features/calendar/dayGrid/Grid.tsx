import { getISODateTimeFromMinutes } from '@/core/dates/clockTimes';
import { reactiveCalendarCompareViewData } from '@/core/state/reactiveVariables';
import { palette } from '@/design/theme/palette';
import { Stripes } from '@/platform/views/Stripes';
import { useAddLater } from '../items/useAddLater';
import { FreePlaces } from './FreePlaces';
import { DAY_VIEW_CALENDAR_VIEW_HEIGHT, DAY_VIEW_MINUTE_HEIGHT, HOUR_HEIGHT, hours } from './gridSizes';

interface GridProps {
  viewDate: Date;
  containerWidth: number;
  /** Whose column it is. */
  userId?: string | undefined;
  touchDisabled?: boolean | undefined;
}

/** Everybody who has a column under "Compare days", otherwise the person of this one. */
function peopleOf(userId?: string): string[] | undefined {
  const columns = reactiveCalendarCompareViewData();
  if (columns.length > 0) return columns.flatMap(({ user }) => (user ? [user.id] : []));
  return userId ? [userId] : undefined;
}

/** The hours of a day as lines. A tap between them adds an event there. */
export function Grid({ viewDate, containerWidth, userId, touchDisabled = false }: GridProps) {
  const { addLater, adding } = useAddLater();
  const add = (y: number) => {
    const date = getISODateTimeFromMinutes(viewDate, y / DAY_VIEW_MINUTE_HEIGHT);
    addLater('events', { date, userIds: peopleOf(userId), allDay: false, from: 'calendar' });
  };
  return (
    <FreePlaces
      disabled={touchDisabled}
      style={{ width: containerWidth, height: DAY_VIEW_CALENDAR_VIEW_HEIGHT }}
      onTap={({ y }) => add(y)}
    >
      <Stripes count={hours.length} distance={HOUR_HEIGHT} color={palette.whiteDarkest} />
      {adding}
    </FreePlaces>
  );
}
