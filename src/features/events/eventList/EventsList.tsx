import { type RouteProp, useRoute } from '@react-navigation/native';
import { getClosestHalfHour } from '@/core/dates/clockTimes';
import { openRoute } from '@/core/navigation/navigationRef';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { LoadFailed } from '@/design/layout/LoadFailed';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useConfirmDeleteList } from '@/features/lists/listActions/useConfirmDeleteList';
import { useToolOptions } from '@/features/lists/listActions/useToolOptions';
import { ListName } from '@/features/lists/listScreen/ListName';
import { useFollowTool } from '@/features/tools/useFollowTool';
import { Agenda } from './Agenda';
import { useEventsList } from './useEventsList';

const listType = 'EventList';

/** A folder's list of events. */
export function EventsList() {
  const { params } = useRoute<RouteProp<Routes, 'EventsList'>>();
  const { listId } = params;
  const events = useEventsList(listId);
  const { list, error, isLoading } = events;
  useCloseWhenGone(error);
  useFollowTool(list);
  const externalChatId = params.externalChatId ?? list?.discussion?.externalChatId ?? undefined;

  const [Options, showOptions] = useOptionsMenu();
  useScreenHeader(<ToolHeader onPressOptions={() => showOptions()} />);
  const options = useToolOptions({ listId, listType, externalChatId, favorite: list?.favorite ?? false });
  const [confirmDeleteList] = useConfirmDeleteList({
    listId,
    listType,
    title: 'Are you sure?\nDeleting this event list will delete all associated events.',
  });
  const add = () => {
    const date = getClosestHalfHour().toISOString();
    const params = { date, listId, externalChatId, allDay: false, from: 'list' };
    openRoute('EventForm', { screen: 'AddEvent', params });
  };
  return (
    <Box flex={1} backgroundColor="white">
      <SurfaceAwareContainer rowGap="s" paddingBottom="s">
        <ListName name={list?.name} listId={listId} listType={listType} />
        <Button variant="inlineAddButton" alignItems="flex-start" onPress={add}>
          <Text color="greyDarkest">Add event...</Text>
        </Button>
      </SurfaceAwareContainer>
      {error && !list && (
        <LoadFailed
          text="These events can't be loaded right now."
          onTryAgain={() => void events.refetch().catch(() => {})}
        />
      )}
      {isLoading && !error && <ActivityIndicator size="large" />}
      {!isLoading && <Agenda events={events} listId={listId} externalChatId={externalChatId} />}
      <Options options={[options.bookmark, ...options.move, options.destroy(confirmDeleteList)]} />
    </Box>
  );
}
