import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { addListener } from '@/core/state/eventBus';
import {
  type CompareColumn,
  reactiveCalendarCompareViewData,
  reactiveCurrentUserId,
} from '@/core/state/reactiveVariables';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { DAY_VIEW_TIME_MARKER_WIDTH } from '../dayGrid/gridSizes';
import { CalendarDetails } from '../details/CalendarDetails';
import { UnreadCalendar } from '../items/UnreadCalendar';
import { DayColumns } from '../views/columns/DayColumns';
import { CompareItemData } from './CompareItemData';
import { UserHeader } from './UserHeader';
import { useComparedItems } from './useComparedItems';

const header = <BackHeader title="Compare days" inColumn={false} />;

const changeColumn = (fieldId: number, change: Partial<CompareColumn>): void =>
  void reactiveCalendarCompareViewData(
    reactiveCalendarCompareViewData().map((column, index) =>
      index === fieldId ? { ...column, ...change } : column,
    ),
  );

/** The days of two people, or two days of one, side by side. */
export function CompareView() {
  useScreenHeader(header);
  const { allDiscussionUsers } = useAllDiscussionUsers();
  const currentUserId = useReactiveVar(reactiveCurrentUserId);
  const columns = useReactiveVar(reactiveCalendarCompareViewData);
  const columnWidth =
    (useWindowDimensions().width - DAY_VIEW_TIME_MARKER_WIDTH) / Math.max(columns.length, 1);

  const { bottom } = useSafeAreaInsets();

  const personWith = (id?: string) => allDiscussionUsers.find((user) => user.id === id);
  const ownId = personWith(currentUserId)?.id;
  const begin = useEffectEvent(() => {
    const date = new Date();
    reactiveCalendarCompareViewData([{ user: personWith(ownId), date }, { date }]);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the family may arrive after the screen has opened
  useEffect(() => {
    begin();
    return () => void reactiveCalendarCompareViewData([]);
  }, [ownId]);

  const choosePerson = useEffectEvent((fieldId: number, id?: string) => {
    const user = personWith(id);
    if (user) changeColumn(fieldId, { user });
  });
  useEffect(() => {
    const listeners = [
      addListener('chooseFamily', ({ fieldId, userIds }) => choosePerson(fieldId, userIds[0])),
      addListener('chooseDay', ({ fieldId, day }) => changeColumn(fieldId, { date: day })),
    ];
    return () => {
      for (const remove of listeners) remove();
    };
  }, []);

  return (
    <Box flex={1} backgroundColor="white">
      <DayColumns
        columnWidth={columnWidth}
        columns={columns.map(({ user, date }, index) => ({
          key: `${index} ${user?.id} ${date.toISOString()}`,
          head: <UserHeader fieldId={index} user={user} date={date} />,
          body: <CompareItemData user={user} date={date} gridContainerWidth={columnWidth} />,
        }))}
      />
      {columns.map((column, index) => (
        <Box
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
          key={index}
          position="absolute"
          top="50%"
          bottom={0}
          left={DAY_VIEW_TIME_MARKER_WIDTH + index * columnWidth}
          width={columnWidth}
          pointerEvents="box-none"
        >
          <UnreadColumn {...column} />
        </Box>
      ))}
      <CalendarDetails bottomInset={bottom} />
    </Box>
  );
}

const UnreadColumn = (column: CompareColumn) => (
  <UnreadCalendar {...useComparedItems(column, 'cache-first').reading} />
);
